/*
 * Turns pointer, wheel and mouse events on the map's container into changes of the stage's view.
 * Drags and pinches span many events: the first sufficient move opens a change with `begin`, every
 * further one calls `show`, and adding or lifting a finger calls `finish`. Wheel and double click
 * do all three at once. In both cases the gripped place is read from the old view first, and
 * `centerFor` then gets that place and the screen point where it belongs.
 */
import type { Change, Stage } from './Stage';
import { centerFor, fromScreen, fromWorld, type Point } from './view';

/** A gesture that the page can enable and disable. */
export class Handler {
  private on = true;
  static readonly isOn = (handler: Handler): boolean => handler.on;

  enable(): void {
    this.on = true;
  }

  disable(): void {
    this.on = false;
  }
}

interface Handlers {
  dragPan: Handler;
  touchZoomRotate: Handler;
  doubleClickZoom: Handler;
}

/** In px. Smaller movements of a finger don't start a gesture. */
const MIN_DRAG_DISTANCE = 4;

/**
 * With one finger, `second` falls back to `first`: the span of 0 becomes 1 and the angle is 0, so
 * a drag neither zooms (log2(1 / 1) = 0) nor rotates. Fingers after the second are ignored.
 */
const gripOf = ([first, second = first]: Point[]) => {
  const [[x1, y1], [x2, y2]] = [first!, second!];
  return {
    middle: [(x1 + x2) / 2, (y1 + y2) / 2] as Point,
    span: Math.hypot(x2 - x1, y2 - y1) || 1,
    angle: (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI,
  };
};

/** Handles touch, mouse and wheel gestures. `interrupt` stops a running camera flight. */
export function listenToGestures(stage: Stage, handlers: Handlers, interrupt: () => void): void {
  const { container } = stage;
  const fingers = new Map<number, Point>();
  let changes: Change[] = [];
  let hasMoved = false;

  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top } = container.getBoundingClientRect();
    return [clientX - left, clientY - top];
  };

  function zoomAt(event: MouseEvent, levels: number): void {
    // A flight that kept running would overwrite the new view in its next frame.
    interrupt();
    const point = pointOf(event);
    const place = fromScreen(stage.view, point);
    const zoom = stage.view.zoom + levels;
    stage.begin(['move', 'zoom'], event);
    stage.show({ zoom, center: centerFor({ ...stage.view, zoom }, place, point) }, event);
    stage.finish(event);
  }

  /** Ends the current gesture, because adding or lifting a finger starts a new one. */
  function endGesture(event: PointerEvent): void {
    if (changes.length === 0) return;
    changes = [];
    stage.finish(event);
  }

  function handlePointerEnd(event: PointerEvent): void {
    // The listeners on the window also get pointers that went down outside the map. Those aren't
    // in `fingers` and must not end a gesture.
    if (fingers.delete(event.pointerId)) endGesture(event);
  }

  container.addEventListener('pointerdown', (event) => {
    if (fingers.size === 0) hasMoved = false;
    endGesture(event);
    fingers.set(event.pointerId, pointOf(event));
  });
  window.addEventListener('pointerup', handlePointerEnd);
  window.addEventListener('pointercancel', handlePointerEnd);
  window.addEventListener('pointermove', (event) => {
    const last = fingers.get(event.pointerId);
    if (!last) return;
    const point = pointOf(event);
    // `last` isn't updated below the threshold, so slow movements add up until they reach 4 px.
    if (!hasMoved && Math.hypot(point[0] - last[0], point[1] - last[1]) < MIN_DRAG_DISTANCE) return;
    hasMoved = true;
    const before = gripOf([...fingers.values()]);
    fingers.set(event.pointerId, point);
    const after = gripOf([...fingers.values()]);
    const isPinch = fingers.size > 1;
    // The finger's position is already stored here, so a handler that is enabled again in the
    // middle of a drag continues without a jump.
    if (!Handler.isOn(isPinch ? handlers.touchZoomRotate : handlers.dragPan)) return;

    if (changes.length === 0) {
      interrupt();
      changes = isPinch ? ['move', 'zoom', 'rotate'] : ['move'];
      stage.begin(changes, event);
    }
    const place = fromScreen(stage.view, before.middle);
    // A span that grows from 100 to 200 px adds log2(2) = 1 zoom level.
    const zoom = stage.view.zoom + Math.log2(after.span / before.span);
    const bearing = stage.view.bearing - (after.angle - before.angle);
    const center = centerFor({ ...stage.view, zoom, bearing }, place, after.middle);
    stage.show({ zoom, bearing, center }, event);
  });

  container.addEventListener('wheel', (event) => {
    event.preventDefault();
    // A `deltaY` of 150 zooms out by half a level.
    zoomAt(event, -event.deltaY / 300);
  });
  container.addEventListener('dblclick', (event) => {
    if (Handler.isOn(handlers.doubleClickZoom)) zoomAt(event, 1);
  });
  container.addEventListener('click', (event) => {
    // A click can also follow a drag. `hasMoved` stays set until a first finger goes down again,
    // so that click is dropped.
    if (hasMoved) return;
    const lngLat = fromWorld(fromScreen(stage.view, pointOf(event)));
    const click = { type: 'click', lngLat, originalEvent: event };
    stage.emit('click', click);
    // Iterates over a copy, because click handlers may add or remove overlays.
    for (const overlay of [...stage.overlays]) overlay._onMapClick?.(click);
  });
}

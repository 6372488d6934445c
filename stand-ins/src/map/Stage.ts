/*
 * Holds a map's view, canvas, content and event handlers, and keeps the canvas and the overlays in
 * step with the view. A change of the camera runs through `begin`, any number of `show` calls and
 * `finish`, which emit the start, ongoing and end events of the same kinds of change. Overlays are
 * moved at once, whereas drawing is put off to an animation frame.
 */
import { draw, type Layer, type Source } from './draw';
import type { LngLat } from './LngLat';
import type { Point, View } from './view';

export interface MapEvent {
  type: string;
  lngLat?: LngLat;
  /** The DOM event that caused the map event. Absent for camera flights. */
  originalEvent?: Event;
}

/** A page element that lies on the map. */
export interface Overlay {
  place(): void;
  _onMapClick?(event: MapEvent): void;
}

export type Change = 'move' | 'zoom' | 'rotate';

/**
 * Gives `zoomstart`, `zoom`, `zoomend` and the same for the other two.
 */
const gestures = ['zoom', 'rotate', 'move'].flatMap((name) => [`${name}start`, name, `${name}end`]);
const eventTypes = ['click', ...gestures, 'load', 'style.load', 'render'];

/** Internal state that a map shares with its markers and popups. */
export class Stage {
  readonly canvas = document.createElement('canvas');
  readonly overlays = new Set<Overlay>();
  readonly sources = new Map<string, Source>();
  readonly layers = new Map<string, Layer>();
  style = '';
  view: View;
  private readonly handlers = new Map<string, ((event: MapEvent) => void)[]>();
  /**
   * Kinds of the change in progress; empty between changes, when `show` emits nothing.
   */
  private changes: Change[] = [];
  private frame = 0;
  private isLoaded = false;

  constructor(
    readonly container: HTMLElement,
    center: Point,
    zoom: number,
  ) {
    const padding = { top: 0, left: 0, right: 0, bottom: 0 };
    this.view = { center, zoom, bearing: 0, padding, width: 0, height: 0 };
    container.append(this.canvas);
    new ResizeObserver(() => this.fit()).observe(container);
    // The observer reports only later, but callers need the width and height right after
    // construction.
    this.fit();
  }

  on(type: string, handler: (event: MapEvent) => void): void {
    if (!eventTypes.includes(type)) throw new Error(`Unknown event type "${type}"`);
    // Creates a new array, so a handler that is added while an event is emitted doesn't receive
    // that event.
    this.handlers.set(type, [...(this.handlers.get(type) ?? []), handler]);
  }

  emit(type: string, event: Omit<MapEvent, 'type'> = {}): void {
    for (const handler of this.handlers.get(type) ?? []) handler({ type, ...event });
  }

  /** Starts a change of the view, which `finish` ends. */
  begin(changes: Change[], originalEvent?: Event): void {
    // Closes a change that is still open, so that each start event gets its end event.
    this.finish(originalEvent);
    this.changes = changes;
    for (const change of changes) this.emit(`${change}start`, { originalEvent });
  }

  show(view: Partial<View>, originalEvent?: Event): void {
    Object.assign(this.view, view);
    for (const overlay of this.overlays) overlay.place();
    this.redraw();
    for (const change of this.changes) this.emit(change, { originalEvent });
  }

  finish(originalEvent?: Event): void {
    const ended = this.changes;
    // Cleared before emitting, so that a handler that calls `finish` or `begin` doesn't emit the
    // same end events twice.
    this.changes = [];
    for (const change of ended) this.emit(`${change}end`, { originalEvent });
  }

  /** Redraws the map in the next frame. There is no continuous render loop. */
  redraw(): void {
    // Several calls before the next frame share one drawing.
    this.frame ||= requestAnimationFrame(() => {
      // Reset first, so that calls from the handlers below can request another frame.
      this.frame = 0;
      for (const { source } of this.layers.values()) this.sources.get(source)!.isLoaded = true;
      draw(this);
      if (!this.isLoaded) {
        this.isLoaded = true;
        this.emit('load');
      }
      this.emit('render');
    });
  }

  private fit(): void {
    const { clientWidth: width, clientHeight: height } = this.container;
    // The canvas has device pixels: 400 px at a ratio of 2 make 800. Setting its size also clears
    // it, and `show` requests the redraw.
    this.canvas.width = width * devicePixelRatio;
    this.canvas.height = height * devicePixelRatio;
    this.show({ width, height });
  }
}

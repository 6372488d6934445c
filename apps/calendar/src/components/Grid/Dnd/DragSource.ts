export type DragPhase = 'dragstart' | 'dragmove' | 'dragend';

export interface DragSourceEvent {
  type: DragPhase;
  clientX: number;
  clientY: number;
  /** Pixels since the previous event. */
  dx: number;
  dy: number;
  /** The drag ended without a release: the browser took the finger away, or the element went. */
  isInterrupted: boolean;
}

export type DragHandler = (event: DragSourceEvent) => void;

interface Pointer {
  id: number;
  x: number;
  y: number;
  isDragging: boolean;
}

/** Pixels that a finger may shake before its tap becomes a drag. */
const SLOP = 3;
/** Milliseconds after a release in which browsers may still send its click. */
export const CLICK_DELAY = 100;

/** The click that follows a release would open the event that was dragged. */
function ignoreClickOfRelease(): void {
  const stop = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, true), CLICK_DELAY);
}

/**
 * Tells how a finger or the mouse drags an element. Of sources in one another the innermost has the finger. The element's
 * style must have `touch-action: none`, or browsers scroll instead.
 */
export class DragSource {
  private readonly handlers = {
    dragstart: new Set<DragHandler>(),
    dragmove: new Set<DragHandler>(),
    dragend: new Set<DragHandler>(),
  };
  private pointer: Pointer | null = null;

  constructor(private readonly element: HTMLElement) {
    element.addEventListener('pointerdown', this.press);
  }

  /** The function that comes back removes the handler. */
  on(phase: DragPhase, handler: DragHandler): () => void {
    this.handlers[phase].add(handler);
    return () => this.handlers[phase].delete(handler);
  }

  /** Ends a running drag, too. */
  release(): void {
    this.element.removeEventListener('pointerdown', this.press);
    this.stop(true);
  }

  private readonly press = (event: PointerEvent) => {
    if (event.defaultPrevented || !event.isPrimary || event.button !== 0) return;
    event.preventDefault();
    this.pointer = { id: event.pointerId, x: event.clientX, y: event.clientY, isDragging: false };
    // The element itself hears nothing more when its page draws it anew.
    window.addEventListener('pointermove', this.move);
    window.addEventListener('pointerup', this.lift);
    window.addEventListener('pointercancel', this.lift);
  };

  private readonly move = (event: PointerEvent) => {
    const { pointer } = this;
    if (event.pointerId !== pointer?.id) return;
    const [dx, dy] = [event.clientX - pointer.x, event.clientY - pointer.y];
    if (!pointer.isDragging) {
      if (Math.hypot(dx, dy) < SLOP) return;
      pointer.isDragging = true;
      this.report('dragstart', pointer);
    }
    pointer.x += dx;
    pointer.y += dy;
    this.report('dragmove', pointer, { dx, dy });
  };

  private readonly lift = (event: PointerEvent) => {
    if (event.pointerId === this.pointer?.id) this.stop(event.type === 'pointercancel');
  };

  private stop(isInterrupted: boolean): void {
    window.removeEventListener('pointermove', this.move);
    window.removeEventListener('pointerup', this.lift);
    window.removeEventListener('pointercancel', this.lift);
    const { pointer } = this;
    this.pointer = null;
    if (!pointer?.isDragging) return;
    if (!isInterrupted) ignoreClickOfRelease();
    this.report('dragend', pointer, { isInterrupted });
  }

  private report(type: DragPhase, { x, y }: Pointer, details: Partial<DragSourceEvent> = {}): void {
    const event = { type, clientX: x, clientY: y, dx: 0, dy: 0, isInterrupted: false, ...details };
    for (const handler of this.handlers[type]) handler(event);
  }
}

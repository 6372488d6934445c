export type DragPhase = 'dragstart' | 'dragmove' | 'dragend';

export interface DragSourceEvent {
  type: DragPhase;
  clientX: number;
  clientY: number;
  /** Pixels since the previous event. */
  dx: number;
  dy: number;
  /** The drag ended without a release: the browser cancelled it, or the drag source was removed. */
  isInterrupted: boolean;
}

export type DragHandler = (event: DragSourceEvent) => void;

interface Pointer {
  id: number;
  x: number;
  y: number;
  isDragging: boolean;
}

/** How far a pointer can move before a tap becomes a drag, in px. */
const DRAG_THRESHOLD = 3;
/** How long after a release browsers may still fire the click event, in ms. */
export const CLICK_DELAY = 100;

/** Ignores the click event that follows a release, because it would open the dragged event. */
function ignoreClickOfRelease(): void {
  const stop = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, true), CLICK_DELAY);
}

/**
 * Reports how an element is dragged by touch or mouse. If drag sources are nested, only the innermost one reacts. The
 * element needs the style `touch-action: none`, otherwise browsers scroll instead.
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

  /** Adds a handler. Returns the function that removes it. */
  on(phase: DragPhase, handler: DragHandler): () => void {
    this.handlers[phase].add(handler);
    return () => this.handlers[phase].delete(handler);
  }

  /** Stops listening to the element, and ends a running drag. */
  release(): void {
    this.element.removeEventListener('pointerdown', this.press);
    this.stop(true);
  }

  private readonly press = (event: PointerEvent) => {
    if (event.defaultPrevented || !event.isPrimary || event.button !== 0) return;
    event.preventDefault();
    this.pointer = { id: event.pointerId, x: event.clientX, y: event.clientY, isDragging: false };
    // Listens on the window, because the element receives no more events if a re-render replaces it.
    window.addEventListener('pointermove', this.move);
    window.addEventListener('pointerup', this.handlePointerUp);
    window.addEventListener('pointercancel', this.handlePointerUp);
  };

  private readonly move = (event: PointerEvent) => {
    const { pointer } = this;
    if (event.pointerId !== pointer?.id) return;
    const [dx, dy] = [event.clientX - pointer.x, event.clientY - pointer.y];
    if (!pointer.isDragging) {
      if (Math.hypot(dx, dy) < DRAG_THRESHOLD) return;
      pointer.isDragging = true;
      this.report('dragstart', pointer);
    }
    pointer.x += dx;
    pointer.y += dy;
    this.report('dragmove', pointer, { dx, dy });
  };

  private readonly handlePointerUp = (event: PointerEvent) => {
    if (event.pointerId === this.pointer?.id) this.stop(event.type === 'pointercancel');
  };

  private stop(isInterrupted: boolean): void {
    window.removeEventListener('pointermove', this.move);
    window.removeEventListener('pointerup', this.handlePointerUp);
    window.removeEventListener('pointercancel', this.handlePointerUp);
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

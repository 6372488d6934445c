import { Observable } from '../../../utils/Observable';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';
import type { PixelRect } from '../geometry/pixelRect';

interface DropMove {
  day: Date;
  hoveredInset: Inset;
}

/** What the columns and the cells of one grid share while a cell is dragged. */
export class GridWeekDndState {
  /** Where the dragged cell is, inside the area that it must not leave. */
  readonly draggableRect$ = new Observable<PixelRect | null>(null);
  /** The cell whose drag started. */
  initialDraggableCell: Cell<GridEvent> | null = null;
  readonly isDragging$ = new Observable(false);
  /** Called when the preview reaches an end of the area: a grid can scroll then. */
  onDragElementNearAreaTop?: () => void;
  onDragElementNearAreaBottom?: () => void;
  /** Where a drop would land: the day's column marks the place. */
  readonly dropMove$ = new Observable<DropMove | null>(null);

  dragEndReset(): void {
    this.draggableRect$.value = null;
    this.dropMove$.value = null;
    this.initialDraggableCell = null;
    this.isDragging$.value = false;
  }
}

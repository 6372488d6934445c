import { Observable } from '../../../utils/Observable';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';
import type { PixelRect } from '../geometry/pixelRect';

interface DropMove {
  day: Date;
  hoveredInset: Inset;
}

/** The state that the columns and cells of a grid share while a cell is dragged. */
export class GridWeekDndState {
  /** The position of the dragged cell, restricted to the draggable area. */
  readonly draggableRect$ = new Observable<PixelRect | null>(null);
  /** The dragged cell, as it was when the drag started. */
  initialDraggableCell: Cell<GridEvent> | null = null;
  readonly isDragging$ = new Observable(false);
  /** Called when the preview reaches the top or bottom of the area, so that the grid can scroll. */
  onDragElementNearAreaTop?: () => void;
  onDragElementNearAreaBottom?: () => void;
  /** Where the cell would be dropped. The day's column highlights the place. */
  readonly dropMove$ = new Observable<DropMove | null>(null);

  dragEndReset(): void {
    this.draggableRect$.value = null;
    this.dropMove$.value = null;
    this.initialDraggableCell = null;
    this.isDragging$.value = false;
  }
}

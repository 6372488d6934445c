import type { ReactNode } from 'react';
import type { GridEvent } from '../GridEvent';
import type { GridEventBlockProps } from '../GridEventBlock/GridEventBlock';
import type { Cell } from '../geometry/cell';

/** The state of an event's block while the event is edited, dragged or resized. */
export type CellMarks = Pick<GridEventBlockProps, 'isActive' | 'isEdit' | 'isDragging' | 'isResizing'>;

/** Renders the content of a cell. `marks` is only passed in grids with drag and drop. */
export type CellView = (cell: Cell<GridEvent>, marks?: CellMarks) => ReactNode;

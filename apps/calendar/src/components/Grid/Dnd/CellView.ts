import type { ReactNode } from 'react';
import type { GridEvent } from '../GridEvent';
import type { GridEventBlockProps } from '../GridEventBlock/GridEventBlock';
import type { Cell } from '../geometry/cell';

/** How an event's block shows what is being done to it. */
export type CellMarks = Pick<GridEventBlockProps, 'isActive' | 'isEdit' | 'isDragging' | 'isResizing'>;

/** Draws the content of a cell. Marks come only where events can be moved. */
export type CellView = (cell: Cell<GridEvent>, marks?: CellMarks) => ReactNode;

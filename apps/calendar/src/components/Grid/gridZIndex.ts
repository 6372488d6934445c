/** The grid's layers. Hour lines share the cells' layer, but are below them, because they come first in the DOM. */
export const cellZIndex = 1;
export const currentTimeZIndex = 2;
export const headZIndex = 3;
/** An event that is being created, dragged or resized. */
export const newCellZIndex = 3;
/** The place where a dragged event would land. */
export const draggableCellHoverZIndex = 0;

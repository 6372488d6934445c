/** The grid's layers. Hour lines share the cells' layer and lie under them, since they come earlier in the page. */
export const cellZIndex = 1;
export const currentTimeZIndex = 2;
export const headZIndex = 3;
/** An event that has no place of its own yet: one that is being created, or dragged. */
export const newCellZIndex = 3;
/** The place where a dragged event would land. */
export const draggableCellHoverZIndex = 0;

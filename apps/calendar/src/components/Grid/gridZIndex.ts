/** The grid's layers. Hour lines share the cells' layer and lie under them, since they come earlier in the page. */
export const cellZIndex = 1;
export const currentTimeZIndex = 2;
export const headZIndex = 3;

/** Pixels. The style sheets repeat them. */
export const oneLineTitleEventHeight = 24;
const listItemMargin = 1;
export const itemHeight = oneLineTitleEventHeight + listItemMargin;
/** Left below the list when it is measured. */
export const listPaddingBottom = 20;

/** From the top of the fixed head to its lower edge, whatever height the head is drawn with at the moment. */
export const headHeight = itemHeight + 20;
export const headHeightWeb = itemHeight + 8;

/** What the day page leaves free above the hour that it scrolls to first. */
export const fullDayHeadHeight = 20 + oneLineTitleEventHeight + 2;

/** What the day page leaves free above the hour that it scrolls to first, in pixels: the head with a full-day event. */
export const fullDayHeadHeight = 20 + 24 + 2;

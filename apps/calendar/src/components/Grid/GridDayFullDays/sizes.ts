/** The space above the hour to which the day page scrolls initially, in px: the head with an all-day event. */
export const fullDayHeadHeight = 20 + 24 + 2;

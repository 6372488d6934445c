/** In px: the room for the head with an all-day event, above the time to which the day page scrolls initially. */
export const fullDayHeadHeight = 20 + 24 + 2;

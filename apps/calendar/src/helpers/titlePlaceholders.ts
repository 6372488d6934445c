/** Shown for calendars and events without a title. */
export const CALENDAR_TITLE_PLACEHOLDER = 'Без названия';
export const EVENT_TITLE_PLACEHOLDER = 'Без названия';

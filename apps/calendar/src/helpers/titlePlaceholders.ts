/** Stand where a calendar or an event has no title. */
export const CALENDAR_TITLE_PLACEHOLDER = 'Без названия';
export const EVENT_TITLE_PLACEHOLDER = 'Без названия';

import type { CalendarType, ListedCalendar } from '@quillon/calendar-api';

/** Puts a new calendar behind those of its type. */
export const getNextSortWeight = (
  calendars: readonly Pick<ListedCalendar, 'type' | 'sortWeight'>[],
  newType: CalendarType,
): number =>
  1 + Math.max(0, ...calendars.filter(({ type }) => type === newType).map(({ sortWeight }) => sortWeight));

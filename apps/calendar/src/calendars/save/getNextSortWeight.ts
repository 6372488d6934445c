import type { CalendarType, ListedCalendar } from '@quillon/calendar-api';

/** Returns the sort weight that puts a new calendar after all others of its type. */
export const getNextSortWeight = (
  calendars: readonly Pick<ListedCalendar, 'type' | 'sortWeight'>[],
  newType: CalendarType,
): number =>
  1 + Math.max(0, ...calendars.filter(({ type }) => type === newType).map(({ sortWeight }) => sortWeight));

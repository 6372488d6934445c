/*
 * Filters the queried calendars by the uids hidden on the device, and renders again when either
 * list changes.
 */
import type { ListedCalendar } from '@quillon/calendar-api';
import { type CalendarsDocument, type UseCalendarsOptions, useCalendars } from './useCalendars';
import { useHiddenCalendars } from './useHiddenCalendars';

/** The user's calendars without those that are hidden on this device. */
export function useShownCalendars<Item extends { uid: string } = ListedCalendar>(
  query?: CalendarsDocument<Item>,
  options?: UseCalendarsOptions<Item>,
) {
  const { calendars, loading } = useCalendars(query, options);
  const { hiddenCalendars } = useHiddenCalendars();
  // `loading` covers only the query, not the reading of the hidden list. The filtered array is new
  // on each render.
  return { calendars: calendars.filter(({ uid }) => !hiddenCalendars.includes(uid)), loading };
}

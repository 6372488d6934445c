/*
 * Builds the agenda day by day: three list builders sort the same events into past, current and
 * full-day items for a date, and empty days are dropped afterwards.
 */
import type { DateRange, Person } from '@quillon/calendar-api';
import { eachDayOfInterval, isSameDay, isToday } from 'date-fns';
import type { AttendeeAvatarUrl } from '../../../helpers/avatarUrl';
import {
  toAgendaCurrentAndFutureEventList,
  toAgendaFullDayEventList,
  toAgendaPastEventList,
} from './agendaEvents';
import type { AgendaDayItem, AgendaSourceEvent } from './agendaItems';

/** Returns the days with events in a range, including both ends. The first day is returned even if it has none. */
export function getAgendaDays(
  events: readonly AgendaSourceEvent[],
  { from, to }: DateRange,
  user: Pick<Person, 'email'>,
  attendeeAvatarUrl?: AttendeeAvatarUrl,
): AgendaDayItem[] {
  // Depends on the start of the range alone, so all days of a list share the same value.
  const isPastEventsVisible = !isToday(from);
  // A range of one week gives eight days, because the end is included.
  return eachDayOfInterval({ start: from, end: to })
    .map((date) => {
      const pastEvents = toAgendaPastEventList(events, date, user, attendeeAvatarUrl);
      const currentAndFutureEvents = toAgendaCurrentAndFutureEventList(
        events,
        date,
        user,
        undefined,
        attendeeAvatarUrl,
      );
      const fullDayEvents = toAgendaFullDayEventList(events, date);
      // `isSelectedDay` compares calendar days, so it also matches if `from` has a time other than
      // midnight.
      return {
        date,
        isEmpty: !pastEvents.length && !currentAndFutureEvents.length && !fullDayEvents.length,
        isSelectedDay: isSameDay(date, from),
        pastEvents,
        currentAndFutureEvents,
        fullDayEvents,
        isPastEventsVisible,
      };
    })
    .filter(({ isEmpty, isSelectedDay }) => !isEmpty || isSelectedDay);
}

import { CalendarType, type Event } from '@quillon/calendar-api';
import { type EventKey, eventKey } from '../../../common/graphql/eventKey';

/** An event in the format of the day grid, which identifies it by its `EventKey`. */
interface DayGridEvent extends Event {
  uri: EventKey;
}

export const toGridEvent = (event: Event): DayGridEvent => ({
  ...event,
  call: event.call || null,
  uri: eventKey(event),
});

function getRank({ calendar }: Event): number {
  if (calendar.type === CalendarType.PERSONAL) return 0;
  return calendar.type === CalendarType.SHARED ? 1 : 2;
}

/** The user's own calendars come first, then the shared ones, then all others. */
export const prepareFullDayEvents = (events: readonly Event[]): DayGridEvent[] =>
  [...events].sort((a, b) => getRank(a) - getRank(b)).map(toGridEvent);

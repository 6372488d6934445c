import { useQuery } from '@apollo/client/react';
import { type DateRange, type Event, FetchEventsQuery } from '@quillon/calendar-api';
import { getAttendeesLimit } from './attendeesLimit';
import { EMPTY_EVENTS_STUB } from './useEvents';

/** The events of a range as `useEvents` has left them in the cache. It asks no server, and follows what others load. */
export function useCachedEvents({ from, to }: DateRange): Event[] {
  const variables = {
    from: from.toISOString(),
    to: to.toISOString(),
    firstAttendees: getAttendeesLimit(),
  };
  const { data } = useQuery(FetchEventsQuery, { variables, fetchPolicy: 'cache-only' });
  return (data?.events as Event[] | undefined) ?? EMPTY_EVENTS_STUB;
}

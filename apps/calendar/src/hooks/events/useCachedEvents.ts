import type { ApolloClient } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import {
  type DateRange,
  type Event,
  FetchEventsQuery,
  type FetchEventsVariables,
} from '@quillon/calendar-api';
import { getAttendeesLimit } from './attendeesLimit';
import { EMPTY_EVENTS_STUB } from './useEvents';

/** Asks for the events of all calendars in a range. */
export const toEventsVariables = ({ from, to }: DateRange): FetchEventsVariables => ({
  from: from.toISOString(),
  to: to.toISOString(),
  firstAttendees: getAttendeesLimit(),
});

/** The events of a range as the latest load has left them in the cache. It asks no server, and follows what others load. */
export function useCachedEvents(range: DateRange): Event[] {
  const { data } = useQuery(FetchEventsQuery, {
    variables: toEventsVariables(range),
    fetchPolicy: 'cache-only',
  });
  return (data?.events as Event[] | undefined) ?? EMPTY_EVENTS_STUB;
}

/** The same list at this moment. */
export function readCachedEvents(client: ApolloClient, range: DateRange): Event[] | undefined {
  const options = { query: FetchEventsQuery, variables: toEventsVariables(range) };
  return client.readQuery(options, true)?.events as Event[] | undefined;
}

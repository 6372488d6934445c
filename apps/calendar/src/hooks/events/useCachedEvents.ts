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

/** Returns the query variables for the events of all calendars in a range. */
export const toEventsVariables = ({ from, to }: DateRange): FetchEventsVariables => ({
  from: from.toISOString(),
  to: to.toISOString(),
  firstAttendees: getAttendeesLimit(),
});

/** Returns the cached events of a range, and updates when the cache changes. Never sends a request. */
export function useCachedEvents(range: DateRange): Event[] {
  const { data } = useQuery(FetchEventsQuery, {
    variables: toEventsVariables(range),
    fetchPolicy: 'cache-only',
  });
  return (data?.events as Event[] | undefined) ?? EMPTY_EVENTS_STUB;
}

/** Reads the cached events of a range once. */
export function readCachedEvents(client: ApolloClient, range: DateRange): Event[] | undefined {
  const options = { query: FetchEventsQuery, variables: toEventsVariables(range) };
  return client.readQuery(options, true)?.events as Event[] | undefined;
}

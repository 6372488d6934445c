import { useQuery } from '@apollo/client/react';
import {
  type DateRange,
  type Event,
  type FetchEventsData,
  FetchEventsQuery,
  type FetchEventsVariables,
  type UID,
} from '@quillon/calendar-api';
import { useOnQueryLoaded } from '../../common/graphql/useOnQueryLoaded';
import { getAttendeesLimit } from './attendeesLimit';
import type { EventsQuery } from './loadEvents';
import { type RangeLoads, type RangeLoadsChoices, useRangeLoads } from './useRangeLoads';

/** A constant reference, so that values derived from it don't change either. */
export const EMPTY_EVENTS_STUB: Event[] = [];

interface UseEventsOptions extends DateRange, RangeLoadsChoices {
  /** All calendars when absent. */
  calendars?: UID[];
  query?: EventsQuery;
  firstAttendees?: number;
  /** Overrides options of the query that watches the cache. They don't affect the loads. */
  options?: Partial<useQuery.Options<FetchEventsData, FetchEventsVariables>>;
}

interface EventsResult extends RangeLoads {
  events: Event[];
}

/** Returns the events of a range, first from the cache, then from the server, which is polled every 30 seconds. */
export function useEvents({
  from,
  to,
  calendars,
  query = FetchEventsQuery,
  firstAttendees = getAttendeesLimit(),
  options,
  ...choices
}: UseEventsOptions): EventsResult {
  const toVariables = (range: DateRange): FetchEventsVariables => ({
    from: range.from.toISOString(),
    to: range.to.toISOString(),
    calendars,
    firstAttendees,
  });
  const variables = toVariables({ from, to });

  const watch = useQuery(query, { variables, fetchPolicy: 'cache-only', ...options });
  useOnQueryLoaded(watch, choices);
  const events = watch.data?.events as Event[] | undefined;

  const loads = useRangeLoads({
    range: { from, to },
    query,
    toVariables,
    hasEvents: Boolean(events),
    ...choices,
  });
  return { events: events ?? EMPTY_EVENTS_STUB, ...loads };
}

import { useQuery } from '@apollo/client/react';
import {
  type DateRange,
  type Event,
  type FetchEventsData,
  FetchEventsQuery,
  type FetchEventsVariables,
  type UID,
} from '@quillon/calendar-api';
import { useQueryAnswers } from '../../common/graphql/useQueryAnswers';
import { getAttendeesLimit } from './attendeesLimit';
import type { EventsQuery } from './loadEvents';
import { type RangeLoads, type RangeLoadsChoices, useRangeLoads } from './useRangeLoads';

/** The same list every time, so that what is made of it stays equal too. */
export const EMPTY_EVENTS_STUB: Event[] = [];

interface UseEventsOptions extends DateRange, RangeLoadsChoices {
  /** All calendars when absent. */
  calendars?: UID[];
  query?: EventsQuery;
  firstAttendees?: number;
  /** Laid over the options of the watch; loads know nothing of them. */
  options?: Partial<useQuery.Options<FetchEventsData, FetchEventsVariables>>;
}

interface EventsAnswer extends RangeLoads {
  events: Event[];
}

/** The events of a range: at once those that the cache holds, then the server's, asked again every 30 seconds. */
export function useEvents({
  from,
  to,
  calendars,
  query = FetchEventsQuery,
  firstAttendees = getAttendeesLimit(),
  options,
  ...choices
}: UseEventsOptions): EventsAnswer {
  const toVariables = (range: DateRange): FetchEventsVariables => ({
    from: range.from.toISOString(),
    to: range.to.toISOString(),
    calendars,
    firstAttendees,
  });
  const variables = toVariables({ from, to });

  const watch = useQuery(query, { variables, fetchPolicy: 'cache-only', ...options });
  useQueryAnswers(watch, choices);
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

import { useApolloClient, useQuery } from '@apollo/client/react';
import {
  type DateRange,
  type Event,
  type FetchEventsData,
  FetchEventsQuery,
  type FetchEventsVariables,
  type UID,
} from '@quillon/calendar-api';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import { useQueryAnswers } from '../../common/graphql/useQueryAnswers';
import { getAttendeesLimit } from './attendeesLimit';
import type { EventsQuery } from './loadEvents';
import { RangeLoader, type RangeRequest } from './RangeLoader';
import { usePolls } from './usePolls';

/** The same list every time, so that what is made of it stays equal too. */
export const EMPTY_EVENTS_STUB: Event[] = [];

interface UseEventsOptions extends DateRange {
  /** All calendars when absent. */
  calendars?: UID[];
  query?: EventsQuery;
  /** Called after every successful load. */
  onCompleted?: () => void;
  /** Called after every failed load; an aborted one counts as failed. */
  onError?: () => void;
  firstAttendees?: number;
  /** Days before and after the range that are kept fresh with it, for whoever moves on to the next day. */
  cacheUpdateDaysGap?: number;
  /** Laid over the options of the watch; loads know nothing of them. */
  options?: Partial<useQuery.Options<FetchEventsData, FetchEventsVariables>>;
  /** No load starts while it is set. */
  skip?: boolean;
}

interface EventsAnswer {
  events: Event[];
  /** Also set while the range is polled. */
  loading: boolean;
  /** Whether there has been anything to show yet, be it an empty list. */
  firstLoaded: boolean;
  /** The latest failure; a later success leaves it. */
  error: unknown;
  /** Asks the server for fresh events, not for those that it remembers. Never rejects. */
  refetch: () => Promise<unknown>;
}

/** The events of a range: at once those that the cache holds, then the server's, asked again every 30 seconds. */
export function useEvents({
  from,
  to,
  calendars,
  query = FetchEventsQuery,
  onCompleted,
  onError,
  firstAttendees = getAttendeesLimit(),
  cacheUpdateDaysGap = 3,
  options,
  skip = false,
}: UseEventsOptions): EventsAnswer {
  const client = useApolloClient();
  const toVariables = (range: DateRange): FetchEventsVariables => ({
    from: range.from.toISOString(),
    to: range.to.toISOString(),
    calendars,
    firstAttendees,
  });
  const variables = toVariables({ from, to });

  const watch = useQuery(query, { variables, fetchPolicy: 'cache-only', ...options });
  useQueryAnswers(watch, { onCompleted, onError });
  const events = watch.data?.events as Event[] | undefined;

  const [loading, setLoading] = useState(!skip);
  const [firstLoaded, setFirstLoaded] = useState(Boolean(events));
  const [error, setError] = useState<unknown>(null);
  const [loader] = useState(() => new RangeLoader(client));
  const request: RangeRequest = {
    range: { from, to },
    query,
    toVariables,
    onLoading: setLoading,
    onSuccess: () => {
      setFirstLoaded(true);
      onCompleted?.();
    },
    onFailure: (failure) => {
      onError?.();
      setError(failure);
    },
  };

  const [fromTime, toTime] = [from.getTime(), to.getTime()];
  useEffect(() => loader.show({ from, to }), [loader, fromTime, toTime]);

  const pollTick = usePolls(!firstLoaded && !loading && !skip);
  useEffect(() => {
    if (skip) return;
    const controller = new AbortController();
    loader.loadSurroundings(request, cacheUpdateDaysGap, controller.signal);
    return () => controller.abort();
  }, [fromTime, toTime, pollTick]);

  useEffect(() => {
    if (skip) return;
    const controller = new AbortController();
    loader.loadRange(request, controller.signal);
    return () => controller.abort();
  }, [fromTime, toTime, skip]);

  const reload = useEffectEvent(async () => {
    if (!skip) await loader.reload(request);
  });
  useEffect(() => registerEventsLoader(() => reload()), []);

  const refetch = useCallback(
    () => loader.loadFresh(request, cacheUpdateDaysGap),
    [fromTime, toTime, cacheUpdateDaysGap],
  );

  return { events: events ?? EMPTY_EVENTS_STUB, loading, firstLoaded, error, refetch };
}

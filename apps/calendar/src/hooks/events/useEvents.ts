import { useApolloClient, useQuery } from '@apollo/client/react';
import {
  type DateRange,
  type Event,
  type FetchEventsData,
  FetchEventsQuery,
  type FetchEventsVariables,
  type UID,
} from '@quillon/calendar-api';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import { useQueryAnswers } from '../../common/graphql/useQueryAnswers';
import { getAttendeesLimit } from './attendeesLimit';
import { CachedRange } from './CachedRange';
import { getNearestInterval } from './getNearestInterval';
import { type EventsQuery, loadEvents } from './loadEvents';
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
  /** Whether the server may answer from its own cache. */
  const isReadonly = useRef(false);
  const [fromTime, toTime] = [from.getTime(), to.getTime()];
  const rangeKey = `${fromTime}-${toTime}`;
  const [cachedRange] = useState(() => new CachedRange());
  const shownRange = useRef('');
  /** Forced reloads are not aborted: one may end when somebody has moved on, and would take away what is shown now. */
  const isLeft = () => shownRange.current !== rangeKey;

  const updateInCache = async (
    range: DateRange,
    signal?: AbortSignal,
    isExactRange = false,
  ): Promise<unknown> => {
    const headers = { 'X-Force-Readonly': String(isReadonly.current) };
    try {
      const data = await loadEvents(client, {
        query,
        variables: toVariables(range),
        headers,
        signal,
        accept: () =>
          !isLeft() && (isExactRange ? cachedRange.takeRange(range) : cachedRange.takeSurroundings(range)),
      });
      setFirstLoaded(true);
      onCompleted?.();
      return data;
    } catch (failure) {
      if (!isExactRange && !isLeft() && !signal?.aborted) cachedRange.missSurroundings();
      onError?.();
      setError(failure);
      return failure;
    }
  };

  const updateWithLoading = async (signal: AbortSignal) => {
    setLoading(true);
    await updateInCache({ from, to }, signal, true);
    // The load that took this one's place clears the flag.
    if (!signal.aborted) setLoading(false);
  };

  const refetchNearest = async (signal?: AbortSignal) => {
    setLoading(true);
    cachedRange.expectSurroundings();
    const result = await updateInCache(getNearestInterval({ from, to }, cacheUpdateDaysGap), signal);
    isReadonly.current = true;
    setLoading(false);
    return result;
  };

  useEffect(() => {
    shownRange.current = rangeKey;
    return () => {
      shownRange.current = '';
    };
  }, [rangeKey]);

  const pollTick = usePolls(!firstLoaded && !loading && !skip);
  useEffect(() => {
    if (skip) return;
    const controller = new AbortController();
    refetchNearest(controller.signal);
    return () => controller.abort();
  }, [fromTime, toTime, pollTick]);

  useEffect(() => {
    if (skip) return;
    const controller = new AbortController();
    cachedRange.expectRange();
    updateWithLoading(controller.signal);
    return () => controller.abort();
  }, [fromTime, toTime, skip]);

  // A save elsewhere reloads exactly what is shown; flags and failures are those of the loads that belong here.
  const reload = useEffectEvent(async () => {
    if (skip) return;
    const accept = () => !isLeft() && cachedRange.take({ from, to });
    await loadEvents(client, { query, variables, accept });
  });
  useEffect(() => registerEventsLoader(() => reload()), []);

  const refetch = useCallback(() => {
    isReadonly.current = false;
    return refetchNearest();
  }, [fromTime, toTime, cacheUpdateDaysGap]);

  return { events: events ?? EMPTY_EVENTS_STUB, loading, firstLoaded, error, refetch };
}

import { useApolloClient } from '@apollo/client/react';
import type { DateRange, FetchEventsVariables } from '@quillon/calendar-api';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import type { EventsQuery } from './loadEvents';
import { RangeLoader, type RangeRequest } from './RangeLoader';
import { usePolls } from './usePolls';

/** In ms. */
const TIME_TO_PAINT = 50;

export interface RangeLoadsChoices {
  /** Called after each successful load, except reloads after a save. `useEvents` also calls it for cached events. */
  onCompleted?: () => void;
  /** Called after each failed load, except reloads after a save. An aborted load counts as failed. */
  onError?: () => void;
  /** Number of days before and after the range that are loaded with it, for navigation to the next days. */
  cacheUpdateDaysGap?: number;
  /** While it is set, only `refetch` starts a load. */
  skip?: boolean;
}

interface RangeLoadsOptions extends RangeLoadsChoices {
  range: DateRange;
  query: EventsQuery;
  toVariables: (range: DateRange) => FetchEventsVariables;
  /** Whether the cache contained the range before the first load. */
  hasEvents: boolean;
}

export interface RangeLoads {
  /** Also set while the range is polled. */
  loading: boolean;
  /** Whether there has been a list to show yet, even an empty one. */
  firstLoaded: boolean;
  /** The last error. A later success doesn't clear it. */
  error: unknown;
  /** Reloads the events, bypassing the server's own cache. Never rejects. */
  refetch: () => Promise<unknown>;
}

/** Keeps the events of a range fresh in the cache: loads them at once, then every 30 seconds. */
export function useRangeLoads({
  range,
  query,
  toVariables,
  hasEvents,
  onCompleted,
  onError,
  cacheUpdateDaysGap = 3,
  skip = false,
}: RangeLoadsOptions): RangeLoads {
  const client = useApolloClient();
  const { from, to } = range;
  const [fromTime, toTime] = [from.getTime(), to.getTime()];
  const rangeKey = `${fromTime}-${toTime}`;
  /** The range without loads in progress. Others count as loading at once, since their loads start after rendering. */
  const [idleRange, setIdleRange] = useState<string>();
  const loading = !skip && idleRange !== rangeKey;
  const [firstLoaded, setFirstLoaded] = useState(hasEvents);
  const [error, setError] = useState<unknown>(null);
  const [loader] = useState(() => new RangeLoader(client));
  const request: RangeRequest = {
    range,
    query,
    toVariables,
    onLoading: (isLoading) => setIdleRange(isLoading ? undefined : rangeKey),
    onSuccess: () => {
      setFirstLoaded(true);
      onCompleted?.();
    },
    onFailure: (failure) => {
      onError?.();
      setError(failure);
    },
  };

  useEffect(() => loader.show({ from, to }), [loader, fromTime, toTime]);

  /** After navigation, loads are delayed so that cached events are painted before requests keep the phone busy. */
  const loadedRange = useRef(rangeKey);
  const startLoad = (load: (signal: AbortSignal) => void) => {
    const controller = new AbortController();
    const { signal } = controller;
    if (loadedRange.current === rangeKey) load(signal);
    else setTimeout(() => signal.aborted || load(signal), TIME_TO_PAINT);
    return () => controller.abort();
  };

  const pollTick = usePolls(!firstLoaded && !loading && !skip);
  useEffect(() => {
    if (skip) return;
    return startLoad((signal) => loader.loadSurroundings(request, cacheUpdateDaysGap, signal));
  }, [fromTime, toTime, pollTick]);

  useEffect(() => {
    if (skip) return;
    return startLoad((signal) => loader.loadRange(request, signal));
  }, [fromTime, toTime, skip]);

  useEffect(() => {
    loadedRange.current = rangeKey;
  }, [rangeKey]);

  const reload = useEffectEvent(async () => {
    if (!skip) await loader.reload(request);
  });
  useEffect(() => registerEventsLoader(() => reload()), []);

  const refetch = useCallback(
    () => loader.loadFresh(request, cacheUpdateDaysGap),
    [fromTime, toTime, cacheUpdateDaysGap],
  );

  return { loading, firstLoaded, error, refetch };
}

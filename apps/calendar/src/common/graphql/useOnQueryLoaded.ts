import { useEffect } from 'react';

interface WatchedQuery<Data> {
  loading: boolean;
  data?: Data;
  error?: unknown;
}

interface ResultHandlers<Data> {
  onCompleted?: (data: Data) => void;
  onError?: (error: unknown) => void;
}

/** Calls a handler each time a watched query has finished loading, be it from the cache, by a poll or by a refetch. */
export function useOnQueryLoaded<Data>(
  { loading, data, error }: WatchedQuery<Data>,
  { onCompleted, onError }: ResultHandlers<Data>,
): void {
  const hasOutcome = Boolean(error || data);
  // `data` and the handlers aren't dependencies, because they may change without a new response.
  useEffect(() => {
    if (loading || !hasOutcome) return;
    if (error) onError?.(error);
    else onCompleted?.(data as Data);
  }, [loading, hasOutcome]);
}

import { useState } from 'react';

/**
 * Returns whether a range has been loaded successfully. Later loads, including polls, don't change the result. The
 * range is identified by `from`, its start in epoch milliseconds.
 */
export function useHasLoadedOnce(from: number, loading: boolean, hasFailed: boolean): boolean {
  const [previous, setPrevious] = useState({ from, hasStarted: loading, isLoaded: false });
  const isNewRange = previous.from !== from;
  const hasStarted = loading || (!isNewRange && previous.hasStarted);
  const isLoaded = !isNewRange && (previous.isLoaded || (previous.hasStarted && !loading && !hasFailed));
  if (isNewRange || hasStarted !== previous.hasStarted || isLoaded !== previous.isLoaded) {
    setPrevious({ from, hasStarted, isLoaded });
  }
  return isLoaded;
}

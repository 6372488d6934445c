import { useState } from 'react';

/**
 * Returns whether a range has been loaded successfully. Later loads, including polls, don't change the result. The
 * range is identified by `from`, its start in epoch milliseconds.
 */
export function useFirstAnswer(from: number, loading: boolean, hasFailed: boolean): boolean {
  const [seen, setSeen] = useState({ from, hasStarted: loading, isAnswered: false });
  const isNewRange = seen.from !== from;
  const hasStarted = loading || (!isNewRange && seen.hasStarted);
  const isAnswered = !isNewRange && (seen.isAnswered || (seen.hasStarted && !loading && !hasFailed));
  if (isNewRange || hasStarted !== seen.hasStarted || isAnswered !== seen.isAnswered) {
    setSeen({ from, hasStarted, isAnswered });
  }
  return isAnswered;
}

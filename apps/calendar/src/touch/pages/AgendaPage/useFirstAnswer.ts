import { useState } from 'react';

/**
 * Whether a load of a range has come to its end with an answer. The flags of later loads, polls among them, change
 * nothing. `from`: the start of the range in epoch milliseconds, which names it.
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

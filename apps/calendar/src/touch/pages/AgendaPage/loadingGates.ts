import { useState } from 'react';

/** Whether the condition has held since the component appeared. */
export function useEverTrue(condition: boolean): boolean {
  const [wasTrue, setWasTrue] = useState(condition);
  if (condition && !wasTrue) setWasTrue(true);
  return condition || wasTrue;
}

/**
 * Whether the first load of a range has come to its end. The flag of later loads, polls among them, changes nothing.
 * `from`: the start of the range in epoch milliseconds, which names it.
 */
export function useFirstLoadEnded(from: number, loading: boolean): boolean {
  const [seen, setSeen] = useState({ from, hasStarted: loading, hasEnded: false });
  const isNewRange = seen.from !== from;
  const hasStarted = loading || (!isNewRange && seen.hasStarted);
  const hasEnded = !isNewRange && (seen.hasEnded || (seen.hasStarted && !loading));
  if (isNewRange || hasStarted !== seen.hasStarted || hasEnded !== seen.hasEnded) {
    setSeen({ from, hasStarted, hasEnded });
  }
  return hasEnded;
}

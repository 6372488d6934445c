import { useState } from 'react';

/** Whether the condition has held since the component appeared. */
export function useEverTrue(condition: boolean): boolean {
  const [wasTrue, setWasTrue] = useState(condition);
  if (condition && !wasTrue) setWasTrue(true);
  return condition || wasTrue;
}

/** Whether the first load of a range has come to its end. The flag of later loads, polls among them, changes nothing. */
export function useFirstLoadEnded(range: Date, loading: boolean): boolean {
  const [seen, setSeen] = useState({ range, hasStarted: loading, hasEnded: false });
  const isNewRange = seen.range !== range;
  const hasStarted = loading || (!isNewRange && seen.hasStarted);
  const hasEnded = !isNewRange && (seen.hasEnded || (seen.hasStarted && !loading));
  if (isNewRange || hasStarted !== seen.hasStarted || hasEnded !== seen.hasEnded) {
    setSeen({ range, hasStarted, hasEnded });
  }
  return hasEnded;
}

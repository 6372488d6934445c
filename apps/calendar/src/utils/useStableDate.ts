import { useMemo } from 'react';

/** Returns the same `Date` object on every render, as long as its time stays the same. */
export function useStableDate(date: Date): Date {
  const time = date.getTime();
  return useMemo(() => new Date(time), [time]);
}

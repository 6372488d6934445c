import { useMemo } from 'react';

/** The same record from drawing to drawing, for as long as it means the same moment. */
export function useStableDate(date: Date): Date {
  const time = date.getTime();
  return useMemo(() => new Date(time), [time]);
}

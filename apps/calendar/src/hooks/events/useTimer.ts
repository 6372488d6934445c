import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useCallback, useEffect, useState } from 'react';

/** Returns the current date, which is updated at the given interval in ms, and a function to update it in between. */
export function useTimer(
  interval: number = MILLISEC_IN_SEC,
  initialValue?: Date,
): [date: Date, update: (date?: Date) => void] {
  const [date, setDate] = useState(() => initialValue ?? new Date());
  const update = useCallback((next: Date = new Date()) => setDate(next), []);

  useEffect(() => {
    const timer = window.setInterval(() => update(), interval);
    return () => window.clearInterval(timer);
  }, [interval, update]);

  return [date, update];
}

import { MILLISEC_IN_MINUTE } from '@quillon/calendar-api';
import { useEffect, useState } from 'react';
import { useSeenAgain } from './useSeenAgain';

/**
 * The current time, renewed at every whole minute, or at every multiple of another interval. Timers stand still while
 * the phone sleeps: it is also renewed when the page comes back into view.
 */
export function useCurrentTime(updateInterval = MILLISEC_IN_MINUTE): Date {
  const [time, setTime] = useState(() => new Date());
  const update = () => setTime(new Date());
  useSeenAgain(update);
  useEffect(() => {
    const timer = setTimeout(update, updateInterval - (Date.now() % updateInterval));
    return () => clearTimeout(timer);
  }, [time, updateInterval]);
  return time;
}

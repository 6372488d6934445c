import { MILLISEC_IN_MINUTE } from '@quillon/calendar-api';
import { useEffect, useState } from 'react';
import { useOnPageVisible } from './useOnPageVisible';

/**
 * Returns the current time, updated at every full minute, or at every multiple of another interval in ms. Timers don't
 * run while the phone sleeps, so the time is also updated when the page becomes visible again.
 */
export function useCurrentTime(updateInterval = MILLISEC_IN_MINUTE): Date {
  const [time, setTime] = useState(() => new Date());
  const update = () => setTime(new Date());
  useOnPageVisible(update);
  useEffect(() => {
    const timer = setTimeout(update, updateInterval - (Date.now() % updateInterval));
    return () => clearTimeout(timer);
  }, [time, updateInterval]);
  return time;
}

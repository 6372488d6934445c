import { MILLISEC_IN_MINUTE } from '@quillon/calendar-api';
import { useEffect, useState } from 'react';

/** The current time, renewed at every whole minute, or at every multiple of another interval. */
export function useCurrentTime(updateInterval = MILLISEC_IN_MINUTE): Date {
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    const timer = setTimeout(() => setTime(new Date()), updateInterval - (Date.now() % updateInterval));
    return () => clearTimeout(timer);
  }, [time, updateInterval]);
  return time;
}

import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useEffect, useRef } from 'react';
import { useTimer } from './useTimer';

const pollInterval = 30 * MILLISEC_IN_SEC;
const firstRetryPause = 5 * MILLISEC_IN_SEC;

/**
 * Returns a date that changes whenever it is time to poll the server. With `needsRetry`, there is nothing to show and
 * no load in progress, so it changes sooner, with increasing pauses.
 */
export function usePolls(needsRetry: boolean): Date {
  const [pollTick, poll] = useTimer(pollInterval);
  const retryPause = useRef(firstRetryPause);
  useEffect(() => {
    if (!needsRetry) return;
    const timer = setTimeout(poll, retryPause.current);
    retryPause.current *= 2;
    return () => clearTimeout(timer);
  }, [needsRetry, poll]);
  return pollTick;
}

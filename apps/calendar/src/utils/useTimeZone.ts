import { useState } from 'react';
import { useSeenAgain } from './useSeenAgain';

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Returns the phone's time zone. No event reports a change, so it is read again when the page becomes visible. */
export function useTimeZone(): string {
  const [zone, setZone] = useState(getTimeZone);
  useSeenAgain(() => setZone(getTimeZone()));
  return zone;
}

import { useState } from 'react';
import { useOnPageVisible } from './useOnPageVisible';

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Returns the phone's time zone. No event reports a change, so it is read again when the page becomes visible. */
export function useTimeZone(): string {
  const [zone, setZone] = useState(getTimeZone);
  useOnPageVisible(() => setZone(getTimeZone()));
  return zone;
}

import { useState } from 'react';
import { useSeenAgain } from './useSeenAgain';

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The name of the phone's time zone. Nothing tells when it changes: it is looked up when the page is seen again. */
export function useTimeZone(): string {
  const [zone, setZone] = useState(getTimeZone);
  useSeenAgain(() => setZone(getTimeZone()));
  return zone;
}

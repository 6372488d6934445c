import { useEffect, useEffectEvent } from 'react';

/** Calls back whenever the page is seen again: the phone may have slept meanwhile, or have come into another time zone. */
export function useSeenAgain(callback: () => void): void {
  const handle = useEffectEvent(() => {
    if (!document.hidden) callback();
  });
  useEffect(() => {
    const listener = () => handle();
    document.addEventListener('visibilitychange', listener);
    return () => document.removeEventListener('visibilitychange', listener);
  }, []);
}

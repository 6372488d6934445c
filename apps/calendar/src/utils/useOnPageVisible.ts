import { useEffect, useEffectEvent } from 'react';

/** Calls `callback` whenever the page becomes visible again. The phone may have slept or changed its time zone. */
export function useOnPageVisible(callback: () => void): void {
  const handle = useEffectEvent(() => {
    if (!document.hidden) callback();
  });
  useEffect(() => {
    const listener = () => handle();
    document.addEventListener('visibilitychange', listener);
    return () => document.removeEventListener('visibilitychange', listener);
  }, []);
}

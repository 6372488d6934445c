import { useSyncExternalStore } from 'react';

function subscribe(listener: () => void) {
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}

/** Whether people can see the page at the moment. */
export const useVisibilityState = (): DocumentVisibilityState =>
  useSyncExternalStore(subscribe, () => document.visibilityState);

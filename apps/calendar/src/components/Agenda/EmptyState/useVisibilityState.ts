/*
 * Exposes the page's visibility to React as an external store.
 */
import { useSyncExternalStore } from 'react';

/**
 * Kept outside the hook, because React subscribes again whenever this function's identity changes.
 */
function subscribe(listener: () => void) {
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}

/** The current `document.visibilityState`. Re-renders when it changes. */
export const useVisibilityState = (): DocumentVisibilityState =>
  useSyncExternalStore(subscribe, () => document.visibilityState);

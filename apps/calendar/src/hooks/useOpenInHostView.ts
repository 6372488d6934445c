import { send, supports } from '@quillon-core/bridge';
import { useCallback, useRef } from 'react';
import { useLocation } from 'wouter';

/** How long the host may take until its popup covers the page, in ms. */
const TIME_TO_OPEN = 500;

/** Opens a page of the client in a popup of the host, or in place of the current page if the host has no popups. */
export function useOpenInHostView(): (location: string) => void {
  const [, navigate] = useLocation();
  const openedAt = useRef(-Infinity);
  return useCallback(
    (location) => {
      if (!supports('OpenPopup')) return navigate(location, { state: { isInPlace: true } });
      // A double tap would open two popups.
      const now = performance.now();
      if (now - openedAt.current < TIME_TO_OPEN) return;
      openedAt.current = now;
      send('OpenPopup', window.location.origin + location);
    },
    [navigate],
  );
}

import { send, supports } from '@quillon-core/bridge';
import { useCallback, useRef } from 'react';
import { useLocation } from 'wouter';

/** So long the host may need until its view covers the page, in ms. */
const TIME_TO_OPEN = 500;

/** Opens a page of the client above this one, in a view of the host's own; where the host has none, in place of it. */
export function useOpenInHostView(): (location: string) => void {
  const [, navigate] = useLocation();
  const openedAt = useRef(-Infinity);
  return useCallback(
    (location) => {
      if (!supports('OpenPopup')) return navigate(location);
      // The second half of a double tap would open another one.
      const now = performance.now();
      if (now - openedAt.current < TIME_TO_OPEN) return;
      openedAt.current = now;
      send('OpenPopup', window.location.origin + location);
    },
    [navigate],
  );
}

import { send, supports } from '@quillon-core/bridge';
import { useCallback } from 'react';
import { useLocation } from 'wouter';

/** Opens a page of the client above this one, in a view of the host's own; where the host has none, in place of it. */
export function useOpenInHostView(): (location: string) => void {
  const [, navigate] = useLocation();
  return useCallback(
    (location) => {
      if (supports('OpenPopup')) send('OpenPopup', window.location.origin + location);
      else navigate(location);
    },
    [navigate],
  );
}

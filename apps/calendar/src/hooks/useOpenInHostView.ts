import { send, supports } from '@quillon-core/bridge';
import { useCallback, useRef } from 'react';
import { useLocation } from 'wouter';
import { getQueryParams, setUrlParams } from '../helpers/deepLinks';
import { useAppConfiguration } from '../services/appConfiguration';
import { getTheme } from '../utils/launchParams';

/** How long the host may take until its popup covers the page, in ms. */
const TIME_TO_OPEN = 500;

/** Opens a page of the client in a popup of the host, or in place of the current page if the host has no popups. */
export function useOpenInHostView(): (location: string) => void {
  const [, navigate] = useLocation();
  const { source } = useAppConfiguration();
  const openedAt = useRef(-Infinity);
  return useCallback(
    (location) => {
      if (!supports('OpenPopup')) return navigate(location, { state: { isInPlace: true } });
      // A double tap would open two popups.
      const now = performance.now();
      if (now - openedAt.current < TIME_TO_OPEN) return;
      openedAt.current = now;
      // Hosts may open this URL as it is, so the popup must learn from it how to sign in and which theme to use.
      const [path = '', query = ''] = location.split('?');
      const address = setUrlParams(path, { ...getQueryParams(query), theme: getTheme(), source });
      send('OpenPopup', window.location.origin + address);
    },
    [navigate, source],
  );
}

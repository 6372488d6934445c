import { useReactiveVar } from '@apollo/client/react';
import { BridgeEventType, send } from '@quillon-core/bridge';
import { type DependencyList, useLayoutEffect } from 'react';
import { isSidebarOpen } from './sidebar';
import { listenToHost } from './useBridgeSubscription';

/**
 * Answers the host's back button for a page. With `isExit` the host leaves the client. While the sidebar is open
 * the button belongs to the sidebar.
 */
export function useBackPressed(isExit: boolean, routeCallback?: () => void, deps: DependencyList = []): void {
  const isOpen = useReactiveVar(isSidebarOpen);
  // A page that is hidden while the code of the next one loads loses its layout effects, and must not answer.
  useLayoutEffect(
    () =>
      listenToHost(BridgeEventType.BackPressed, () => {
        if (isOpen) return;
        routeCallback?.();
        send('onBackPressed', isExit);
      }),
    [isOpen, ...deps],
  );
}

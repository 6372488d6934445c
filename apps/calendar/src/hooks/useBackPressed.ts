import { useReactiveVar } from '@apollo/client/react';
import { BridgeEventType, send } from '@quillon-core/bridge';
import { type DependencyList, useLayoutEffect } from 'react';
import { isSidebarOpen } from './sidebar';
import { listenToHost } from './useBridgeSubscription';

/**
 * Handles the host's back button for a page. With `isExit`, the host leaves the client. While the sidebar is open,
 * `useToggleSidebar` handles the button instead.
 */
export function useBackPressed(isExit: boolean, routeCallback?: () => void, deps: DependencyList = []): void {
  const isOpen = useReactiveVar(isSidebarOpen);
  // Must be a layout effect: React cleans those up while the page is hidden and the next one loads, so that the hidden
  // page doesn't respond.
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

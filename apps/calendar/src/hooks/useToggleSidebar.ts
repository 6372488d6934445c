import { useReactiveVar } from '@apollo/client/react';
import { BridgeEventType, send } from '@quillon-core/bridge';
import type { DependencyList } from 'react';
import { type BridgeRoute, calendarsPageBridgeRoute } from '../helpers/routes';
import { useUpdateEffect } from '../utils/useUpdateEffect';
import { isSidebarOpen, toggleSidebar } from './sidebar';
import { useBridgeSubscription } from './useBridgeSubscription';

interface ToggleSidebarOptions {
  pageRoute: BridgeRoute;
  /** Whether the host may open and close the sidebar over this page. */
  enableToggle?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  deps?: DependencyList;
}

/** Lets the host toggle the sidebar over a page, and tells the host which of the two is visible. */
export function useToggleSidebar({
  pageRoute,
  enableToggle = true,
  onOpen,
  onClose,
  deps = [],
}: ToggleSidebarOptions): void {
  const isOpen = useReactiveVar(isSidebarOpen);

  useBridgeSubscription(BridgeEventType.BackPressed, () => {
    if (!isOpen) return;
    toggleSidebar(false);
    send('onBackPressed', false);
  }, [isOpen]);

  useBridgeSubscription(BridgeEventType.ToggleSidebar, () => {
    // Uses the rendered state: a page and a page inside it may both be subscribed, and would toggle the sidebar twice.
    if (enableToggle) toggleSidebar(!isOpen);
  }, [isOpen, enableToggle]);

  useUpdateEffect(() => {
    send('onRouteChange', ...(isOpen ? calendarsPageBridgeRoute : pageRoute).values);
    (isOpen ? onOpen : onClose)?.();
  }, [isOpen, ...deps]);
}

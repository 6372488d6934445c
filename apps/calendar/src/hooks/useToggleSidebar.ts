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

/** Lets the host open the sidebar over a page, and tells it which of the two is to be seen. */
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
    // What was drawn counts: a page and the page inside it may both listen, and would undo each other's work.
    if (enableToggle) toggleSidebar(!isOpen);
  }, [isOpen, enableToggle]);

  useUpdateEffect(() => {
    send('onRouteChange', ...(isOpen ? calendarsPageBridgeRoute : pageRoute).values);
    (isOpen ? onOpen : onClose)?.();
  }, [isOpen, ...deps]);
}

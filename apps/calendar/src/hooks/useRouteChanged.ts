import { send } from '@quillon-core/bridge';
import { useEffect } from 'react';
import { type BridgeRoute, CreateCalendarBridgeRoute, EditCalendarBridgeRoute } from '../helpers/routes';
import { isSidebarOpen } from './sidebar';

/** Pages that are reported to the host even while the sidebar is open. */
const calendarForms: readonly string[] = [CreateCalendarBridgeRoute.name, EditCalendarBridgeRoute.name];

/** Tells the host on mount which page is open, and what to show around it. */
export function useRouteChanged(route: BridgeRoute): void {
  useEffect(() => {
    if (!isSidebarOpen() || calendarForms.includes(route.name)) send('onRouteChange', ...route.values);
  }, []);
}

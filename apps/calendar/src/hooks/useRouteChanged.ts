import { send } from '@quillon-core/bridge';
import { useEffect } from 'react';
import { type BridgeRoute, CreateCalendarBridgeRoute, EditCalendarBridgeRoute } from '../helpers/routes';
import { isSidebarOpen } from './sidebar';

/** These pages report themselves even when they open under the sidebar. */
const calendarForms: readonly string[] = [CreateCalendarBridgeRoute.name, EditCalendarBridgeRoute.name];

/** Tells the host, once, which page has opened and what to draw around it. */
export function useRouteChanged(route: BridgeRoute): void {
  useEffect(() => {
    if (!isSidebarOpen() || calendarForms.includes(route.name)) send('onRouteChange', ...route.values);
  }, []);
}

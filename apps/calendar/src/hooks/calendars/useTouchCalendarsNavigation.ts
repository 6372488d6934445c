import type { BridgeRoute } from '../../helpers/routes';
import { historyBackWithSidebar } from '../sidebar';
import { useRouteChanged } from '../useRouteChanged';
import { useStepBack } from '../useStepBack';
import { useToggleSidebar } from '../useToggleSidebar';

/** Connects a calendar's page to the host. The back button returns to the previous page and opens the sidebar. */
export function useTouchCalendarsNavigation(pageRoute: BridgeRoute): void {
  useToggleSidebar({ pageRoute });
  useStepBack({ stepBack: historyBackWithSidebar });
  useRouteChanged(pageRoute);
}

import type { BridgeRoute } from '../../helpers/routes';
import { historyBackWithSidebar } from '../sidebar';
import { useRouteChanged } from '../useRouteChanged';
import { useStepBack } from '../useStepBack';
import { useToggleSidebar } from '../useToggleSidebar';

/** How a page for one calendar talks with the host: its back button leads to the list that the page was opened from. */
export function useTouchCalendarsNavigation(pageRoute: BridgeRoute): void {
  useToggleSidebar({ pageRoute });
  useStepBack({ stepBack: historyBackWithSidebar });
  useRouteChanged(pageRoute);
}

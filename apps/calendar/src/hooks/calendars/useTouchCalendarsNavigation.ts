import type { BridgeRoute } from '../../helpers/routes';
import { historyBackWithSidebar } from '../sidebar';
import { useRouteChanged } from '../useRouteChanged';
import { useStepBack } from '../useStepBack';
import { useToggleSidebar } from '../useToggleSidebar';

/** Connects a calendar's page to the host. The back button returns to the list that the page was opened from. */
export function useTouchCalendarsNavigation(pageRoute: BridgeRoute): void {
  useToggleSidebar({ pageRoute });
  useStepBack({ stepBack: historyBackWithSidebar });
  useRouteChanged(pageRoute);
}

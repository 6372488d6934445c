import type { BridgeRoute } from '../../helpers/routes';
import { useRouteChanged } from '../../hooks/useRouteChanged';
import { useHideSpinner } from './useHideSpinner';

/** What a page without content yet tells the host: its route, and that there is nothing to wait for. */
export function usePlaceholderPage(route: BridgeRoute): void {
  useRouteChanged(route);
  useHideSpinner();
}

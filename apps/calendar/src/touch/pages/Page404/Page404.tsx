import { useContext } from 'react';
import { useLocation } from 'wouter';
import { page404BridgeRoute, touchRoutes } from '../../../helpers/routes';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { usePlaceholderPage } from '../usePlaceholderPage';

interface Page404Props {
  /** Why there is no event to show; part of a counter's name. */
  errorType: string;
}

export function Page404(_props: Page404Props) {
  const { appearance } = useContext(ThemeManagerContext);
  const [, navigate] = useLocation();
  useToggleSidebar({ pageRoute: page404BridgeRoute });
  useBackPressed(false, () => navigate(touchRoutes.agenda.getLocation(undefined, appearance)), [appearance]);
  usePlaceholderPage(page404BridgeRoute);
  return null;
}

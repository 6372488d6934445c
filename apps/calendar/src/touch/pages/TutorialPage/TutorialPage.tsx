import { TUTORIAL_BRIDGE_ROUTE } from '../../../helpers/routes';
import { historyBackWithSidebar } from '../../../hooks/sidebar';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { getUrlParams } from '../../../utils/urlParams';
import { usePlaceholderPage } from '../usePlaceholderPage';

export default function TutorialPage() {
  const isSettings = getUrlParams(window.location.href).settings === true;
  useToggleSidebar({ pageRoute: TUTORIAL_BRIDGE_ROUTE, enableToggle: isSettings });
  useBackPressed(false, isSettings ? historyBackWithSidebar : undefined);
  usePlaceholderPage(TUTORIAL_BRIDGE_ROUTE);
  return null;
}

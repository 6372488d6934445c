import { editPageBridgeRoute } from '../../../helpers/routes';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { Source } from '../../../utils/source';
import { getUrlParams } from '../../../utils/urlParams';
import { usePlaceholderPage } from '../usePlaceholderPage';

/** Opened from these, the page is the first of its web view or window. */
const EXIT_SOURCES: readonly unknown[] = [
  Source.WEBVIEW,
  Source.WEB,
  Source.OLD_TOUCH,
  Source.TOUCH,
  Source.NEW_WEB,
];

export default function EditEventPage() {
  const { source } = getUrlParams(window.location.href);
  useToggleSidebar({ pageRoute: editPageBridgeRoute });
  useBackPressed(EXIT_SOURCES.includes(source), () => window.history.back());
  usePlaceholderPage(editPageBridgeRoute);
  return null;
}

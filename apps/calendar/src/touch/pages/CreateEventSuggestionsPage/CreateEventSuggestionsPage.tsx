/*
 * Renders nothing itself: everything it does happens in two hooks, one given the templates route.
 */
import { templateEventsBridgeRoute } from '../../../helpers/routes';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { usePlaceholderPage } from '../usePlaceholderPage';

export default function CreateEventSuggestionsPage() {
  useBackPressed(true);
  usePlaceholderPage(templateEventsBridgeRoute);
  return null;
}

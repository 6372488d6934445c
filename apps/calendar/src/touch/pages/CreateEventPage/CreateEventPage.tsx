import { createPageBridgeRoute } from '../../../helpers/routes';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { usePlaceholderPage } from '../usePlaceholderPage';

export default function CreateEventPage() {
  useBackPressed(true);
  usePlaceholderPage(createPageBridgeRoute);
  return null;
}

import { ImportCalendarLinkBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { useHideSpinner } from '../useHideSpinner';

export default function ImportCalendarLinkPage() {
  useTouchCalendarsNavigation(ImportCalendarLinkBridgeRoute);
  useHideSpinner();
  return null;
}

import { ImportCalendarBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { useHideSpinner } from '../useHideSpinner';

export default function ImportCalendarPage() {
  useTouchCalendarsNavigation(ImportCalendarBridgeRoute);
  useHideSpinner();
  return null;
}

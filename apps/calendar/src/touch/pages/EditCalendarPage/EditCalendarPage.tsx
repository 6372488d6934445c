import { EditCalendarBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { useHideSpinner } from '../useHideSpinner';

export default function EditCalendarPage() {
  useTouchCalendarsNavigation(EditCalendarBridgeRoute);
  useHideSpinner();
  return null;
}

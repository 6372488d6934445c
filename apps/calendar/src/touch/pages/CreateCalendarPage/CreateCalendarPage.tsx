import { CreateCalendarBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { useHideSpinner } from '../useHideSpinner';

export default function CreateCalendarPage() {
  useTouchCalendarsNavigation(CreateCalendarBridgeRoute);
  useHideSpinner();
  return null;
}

/*
 * Shows the form for a new calendar as soon as the user has loaded, and an empty container until
 * then. The navigation and spinner hooks don't wait for the user. Closing the form goes through
 * `historyBackWithSidebar`.
 */
import { CreateCalendarForm } from '../../../calendars/create/CreateCalendarForm';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { CreateCalendarBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { historyBackWithSidebar } from '../../../hooks/sidebar';
import { useUser } from '../../../user/useUser';
import { useHideSpinner } from '../useHideSpinner';

export default function CreateCalendarPage() {
  const { loaded } = useUser();
  useTouchCalendarsNavigation(CreateCalendarBridgeRoute);
  useHideSpinner();
  return (
    <FullHeightContainer>
      {loaded && <CreateCalendarForm onClose={historyBackWithSidebar} />}
    </FullHeightContainer>
  );
}

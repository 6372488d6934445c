/*
 * Loads the calendar whose uid is the last part of the path and shows its edit form, which goes
 * back in history when closed. Until there is a calendar, the container stays empty. The uid is
 * also the key of the form, so another calendar gets a fresh form.
 */
import { EditCalendarForm } from '../../../calendars/edit/EditCalendarForm';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { EditCalendarBridgeRoute, getLastPathParam } from '../../../helpers/routes';
import { useCalendar } from '../../../hooks/calendars/useCalendar';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { historyBackWithSidebar } from '../../../hooks/sidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useHideSpinner } from '../useHideSpinner';

export default function EditCalendarPage() {
  const logger = useVantrel();
  const uid = getLastPathParam(window.location.pathname);
  const { calendar } = useCalendar(uid, {
    onCompleted: () => logger.send('calendar_fetch_success'),
    onError: (error) => {
      // Anything else, even a thrown value that isn't an `Error`, is logged as 'unknown'.
      const isAccessDenied = error instanceof Error && error.message.includes('no_access');
      logger.send(`calendar_fetch_failed_${isAccessDenied ? 'no_access' : 'unknown'}`);
    },
  });
  useTouchCalendarsNavigation(EditCalendarBridgeRoute);
  useHideSpinner();
  return (
    <FullHeightContainer>
      {calendar && <EditCalendarForm key={uid} calendar={calendar} onClose={historyBackWithSidebar} />}
    </FullHeightContainer>
  );
}

import { CalendarsListQuery, type UID } from '@quillon/calendar-api';
import { useCalendarMutation } from '../../hooks/calendars/useCalendarMutation';
import { useVantrel } from '../../hooks/useVantrel';
import { isTouch } from '../../utils/source';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useCloseForm } from '../save/useCloseForm';
import { getTutorialMutation, getTutorialVariables } from './getTutorialMutation';
import { useOpenStartPage } from './useOpenStartPage';

/** Returns a function that saves the selected calendars and leaves the tutorial. If saving fails, it stays open. */
export function useFinishTutorial(isPromo = false, onSave?: () => void) {
  const logger = useVantrel();
  const openStartPage = useOpenStartPage();
  const closePopup = useCloseForm(onSave);
  const { mutate } = useCalendarMutation({ refetchQueries: [CalendarsListQuery] });

  return useOneAtATime(async (subscribeUids: readonly UID[], deleteUids: readonly UID[]) => {
    const { error } = await mutate({
      mutation: getTutorialMutation(subscribeUids, deleteUids),
      variables: getTutorialVariables(subscribeUids, deleteUids),
      // If only some calendars are added, the list must still be refetched. Otherwise, a retry would add them again.
      errorPolicy: 'all',
    });
    if (error) {
      logger.send('tutorial_finish_failed');
      return;
    }
    logger.send('tutorial_finish_success');
    if (isPromo && !isTouch()) closePopup();
    else openStartPage();
  });
}

import { CalendarsListQuery, type UID } from '@quillon/calendar-api';
import { useCalendarMutation } from '../../hooks/calendars/useCalendarMutation';
import { useVantrel } from '../../hooks/useVantrel';
import { isTouch } from '../../utils/source';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useCloseForm } from '../save/useCloseForm';
import { getTutorialMutation, getTutorialVariables } from './getTutorialMutation';
import { useOpenStartPage } from './useOpenStartPage';

/** Saves the choice of public calendars and leaves the tutorial. After a failure everything stays as it is. */
export function useFinishTutorial(isPromo = false, onSave?: () => void) {
  const logger = useVantrel();
  const openStartPage = useOpenStartPage();
  const closePopup = useCloseForm(onSave);
  const { mutate } = useCalendarMutation({ refetchQueries: [CalendarsListQuery] });

  return useOneAtATime(async (subscribeUids: readonly UID[], deleteUids: readonly UID[]) => {
    const { error } = await mutate({
      mutation: getTutorialMutation(subscribeUids, deleteUids),
      variables: getTutorialVariables(subscribeUids, deleteUids),
      // Some calendars may be added and others not: the list has to show it, or the next attempt would add them twice.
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

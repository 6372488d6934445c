import { useMemo, useState } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { useLatest } from '../../utils/useLatest';
import { useFreeBusyScheduler } from '../attendees/useFreeBusyScheduler';
import { useEventFormState } from '../state/EventFormStateProvider';
import { EventFormErrors } from '../state/enums';

/** Prevents scrolling while a control in the form is open, and saving while the attendee picker is open. */
export function useFormLock() {
  const { isValid, errors, currentFormState, setIsDisabled, setIsShowErrors } = useEventFormState();
  // Ignore errors in the typed link while a new link is being created.
  const isCallWrong = errors[EventFormErrors.CALL_URL] && currentFormState.callStage !== ECallStages.FETCH;
  const { isVisible: isSchedulerVisible } = useFreeBusyScheduler();
  const latest = useLatest({ isValid, isCallWrong, isSchedulerVisible });
  const [isScrollable, setIsScrollable] = useState(true);

  const operations = useMemo(
    () => ({
      enableScroll: () => setIsScrollable(true),
      disableScroll: () => setIsScrollable(false),
      /** Disables saving, because the user may still be typing an attendee. */
      handlePickerOpen: () => {
        if (!latest.current.isSchedulerVisible) setIsDisabled(true);
      },
      handlePickerClose: () => {
        if (latest.current.isValid) setIsDisabled(false);
        // The save button stays disabled and can't reveal the error, so show it here. This scrolls the form, so wait
        // until the tap that closed the picker has ended. Otherwise the tap's target would move away.
        else setTimeout(() => latest.current.isCallWrong && setIsShowErrors(true));
      },
    }),
    [latest, setIsDisabled, setIsShowErrors],
  );
  return { isScrollable, setIsScrollable, ...operations };
}

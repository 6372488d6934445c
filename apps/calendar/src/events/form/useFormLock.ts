import { useMemo, useState } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { useLatest } from '../../utils/useLatest';
import { useFreeBusyScheduler } from '../attendees/useFreeBusyScheduler';
import { useEventFormState } from '../state/EventFormStateProvider';
import { EventFormErrors } from '../state/enums';

/** Holds the form still while a control in it is open, and from being saved while the picker of attendees is. */
export function useFormLock() {
  const { isValid, errors, currentFormState, setIsDisabled, setIsShowErrors } = useEventFormState();
  // While a link is created, what was typed no longer counts.
  const isCallWrong = errors[EventFormErrors.CALL_URL] && currentFormState.callStage !== ECallStages.FETCH;
  const { isVisible: isSchedulerVisible } = useFreeBusyScheduler();
  const latest = useLatest({ isValid, isCallWrong, isSchedulerVisible });
  const [isScrollable, setIsScrollable] = useState(true);

  const operations = useMemo(
    () => ({
      enableScroll: () => setIsScrollable(true),
      disableScroll: () => setIsScrollable(false),
      /** An open picker holds a person who is still being typed. */
      handlePickerOpen: () => {
        if (!latest.current.isSchedulerVisible) setIsDisabled(true);
      },
      handlePickerClose: () => {
        if (latest.current.isValid) setIsDisabled(false);
        // The button stays off, and could no longer bring out what is wrong. The form scrolls there, which must wait for
        // the end of the tap that has closed the picker: its target would move away.
        else setTimeout(() => latest.current.isCallWrong && setIsShowErrors(true));
      },
    }),
    [latest, setIsDisabled, setIsShowErrors],
  );
  return { isScrollable, setIsScrollable, ...operations };
}

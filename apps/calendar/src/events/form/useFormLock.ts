import { useMemo, useState } from 'react';
import { useLatest } from '../../utils/useLatest';
import { useFreeBusyScheduler } from '../attendees/useFreeBusyScheduler';
import { useEventFormState } from '../state/EventFormStateProvider';

/** Holds the form still while a control in it is open, and from being saved while the picker of attendees is. */
export function useFormLock() {
  const { isValid, setIsDisabled } = useEventFormState();
  const { isVisible: isSchedulerVisible } = useFreeBusyScheduler();
  const latest = useLatest({ isValid, isSchedulerVisible });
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
      },
    }),
    [latest, setIsDisabled],
  );
  return { isScrollable, setIsScrollable, ...operations };
}

import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { delay } from 'es-toolkit';
import { useCallback, useEffect, useRef } from 'react';
import { useLatest } from '../../utils/useLatest';
import { useEventFormState } from '../state/EventFormStateProvider';

const CALENDAR_TIMEOUT = 10 * MILLISEC_IN_SEC;

/**
 * Returns a function that waits until a new event has its default calendar and reminders. On a slow connection, the
 * user may submit the form before the list of calendars is loaded.
 */
export function useFirstCalendar(): () => Promise<void> {
  const { currentFormState, remindersLoaded } = useEventFormState();
  const calendarUid = useLatest(currentFormState.calendar.uid);
  const stopWaiting = useRef(() => {});
  useEffect(() => {
    if (remindersLoaded) stopWaiting.current();
  }, [remindersLoaded]);

  return useCallback(async () => {
    if (calendarUid.current || !navigator.onLine) return;
    const found = new Promise<void>((resolve) => {
      stopWaiting.current = resolve;
    });
    await Promise.race([found, delay(CALENDAR_TIMEOUT)]);
  }, [calendarUid]);
}

import { AttendeeStatus } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { type Dispatch, type SetStateAction, useEffect, useRef } from 'react';
import { Feature } from '../../common/user/features';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import type { FormType } from '../../helpers/eventForm/formActions';
import { getFormReminders } from '../../helpers/eventForm/formStateBuilders';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useSelectedCalendar } from './useSelectedCalendar';

type SetFormState = Dispatch<SetStateAction<EventFormState>>;

interface Options {
  currentFormState: EventFormState;
  initialFormState: EventFormState;
  setCurrentFormState: SetFormState;
  setInitialFormState: SetFormState;
  /** Called with true once the form has its initial reminders. */
  setRemindersLoaded: (areLoaded: boolean) => void;
  mode: FormType;
  /** The user's response to the invitation. */
  status?: AttendeeStatus;
}

/** Gives new events and unanswered invitations the reminders of their calendar, until the user changes them. */
export function useFormRemindersEffect({
  currentFormState,
  initialFormState,
  setCurrentFormState,
  setInitialFormState,
  setRemindersLoaded,
  mode,
  status,
}: Options) {
  const calendar = useSelectedCalendar(currentFormState);
  const previousCalendar = useRef(calendar);
  const { features, featuresLoaded, featuresError } = useHasFeatures([Feature.NOTIFY_REMINDERS]);
  // Keep `notify` reminders while the user's features are unknown. The reminders editor removes them later if needed.
  const isNotifyEnabled = features[0] || !featuresLoaded || featuresError;
  const getCalendarReminders = ({ reminders }: NonNullable<typeof calendar>) =>
    getFormReminders(reminders, isNotifyEnabled);

  useEffect(() => {
    const previous = previousCalendar.current ?? calendar;
    previousCalendar.current = calendar;
    if (!calendar || !previous) return;
    setRemindersLoaded(true);

    const { reminders } = currentFormState;
    if (reminders && !isEqual(reminders, getCalendarReminders(previous))) return;
    const isUntouchedNew = mode === 'create' && isEqual(reminders, initialFormState.reminders);
    if (!isUntouchedNew && status !== AttendeeStatus.NEEDS_ACTION) return;

    const take = (state: EventFormState) => ({ ...state, reminders: getCalendarReminders(calendar) });
    setCurrentFormState(take);
    // Set in both states, so that the reminders don't count as a change of a new event.
    if (mode === 'create') setInitialFormState(take);
  }, [calendar, currentFormState.uid, currentFormState.recurrenceID]);
}

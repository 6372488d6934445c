/*
 * Holds all fields of a calendar form in one state object, which starts as the defaults overlaid
 * with the caller's initial values. Setters replace one field each, while setFormState can replace
 * everything.
 */
import { useMemo, useState } from 'react';
import type { CalendarFormState } from '../../hooks/calendars/getEditCalendarFormState';
import { DEFAULT_ACTIVE_COLOR } from './calendarColors';

export const DEFAULT_FORM_STATE: CalendarFormState = {
  title: '',
  description: '',
  freebusyEnabled: true,
  color: DEFAULT_ACTIVE_COLOR,
  reminders: [],
  attendees: [],
  sync: null,
};

/** The state of a calendar form, with a stable setter for each field. */
export function useCalendarFormState(initialState?: Partial<CalendarFormState>) {
  // The initial values are read on the first render only. Passing others later doesn't change the
  // form.
  const [formState, setFormState] = useState<CalendarFormState>(() => ({
    ...DEFAULT_FORM_STATE,
    ...initialState,
  }));
  // Each setter builds on the latest state, not on the one rendered, so setTitle and setColor
  // called in one event both take effect. This also lets the dependency list be empty.
  const setters = useMemo(() => {
    const makeSetter =
      <Field extends keyof CalendarFormState>(field: Field) =>
      (value: CalendarFormState[Field]) =>
        setFormState((state) => ({ ...state, [field]: value }));
    return {
      setTitle: makeSetter('title'),
      setDescription: makeSetter('description'),
      setFreebusyEnabled: makeSetter('freebusyEnabled'),
      setColor: makeSetter('color'),
      setReminders: makeSetter('reminders'),
      setAttendees: makeSetter('attendees'),
    };
  }, []);
  return { formState, setFormState, ...setters };
}

export type CalendarFormSetters = Omit<ReturnType<typeof useCalendarFormState>, 'formState' | 'setFormState'>;

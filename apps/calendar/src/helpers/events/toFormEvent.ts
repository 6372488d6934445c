/*
 * Builds the form's copy of an event: a falsy call becomes null, any other call a string, and
 * access other than Access.FULL makes the event not editable.
 */
import { Access, type Event } from '@quillon/calendar-api';
import { eventUriToString, type FormEventUri } from './eventUriToString';

/** An event in the format that its form expects. */
export interface FormEvent extends Event {
  uri: FormEventUri;
  isEditable: boolean;
}

export const toFormEvent = (event: Event): FormEvent => ({
  ...event,
  call: event.call ? String(event.call) : null,
  uri: eventUriToString({
    uid: event.uid,
    calendar: event.calendar.uid,
    recurrenceID: event.recurrenceID,
  }),
  isEditable: event.access === Access.FULL,
});

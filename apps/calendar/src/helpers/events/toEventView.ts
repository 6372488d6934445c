/*
 * Copies an event for its form, with a text uri made from three ids, null for an empty call, and
 * editing allowed only with full access.
 */
import { Access, type Event } from '@quillon/calendar-api';
import { eventUriToString } from './eventUriToString';

export interface EventView extends Event {
  uri: string;
  isEditable: boolean;
}

/** The event as its form takes it. */
export const toEventView = (event: Event): EventView => ({
  ...event,
  call: event.call ? String(event.call) : null,
  uri: eventUriToString({
    uid: event.uid,
    calendar: event.calendar.uid,
    recurrenceID: event.recurrenceID,
  }),
  isEditable: event.access === Access.FULL,
});

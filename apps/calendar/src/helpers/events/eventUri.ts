import { type EventURI, oldDateTimeDecoder, type Time, type UID } from '@quillon/calendar-api';

/** Where the server has an event that a form shows. */
export const toEventURI = (uid: UID, calendar: UID, recurrenceID: Time | null): EventURI => ({
  uid,
  calendar,
  recurrenceID: recurrenceID ? oldDateTimeDecoder(recurrenceID) : null,
});

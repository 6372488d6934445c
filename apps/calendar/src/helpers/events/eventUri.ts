import { type EventURI, oldDateTimeDecoder, type Time, type UID } from '@quillon/calendar-api';

/** Returns the URI that identifies a form's event on the server. */
export const toEventURI = (uid: UID, calendar: UID, recurrenceID: Time | null): EventURI => ({
  uid,
  calendar,
  recurrenceID: recurrenceID ? oldDateTimeDecoder(recurrenceID) : null,
});

import type { EventURI } from '@quillon/calendar-api';

declare const formEventUri: unique symbol;

/** The text under which an open event is known to its form. The cache and the grid name events by `EventKey`. */
export type FormEventUri = string & { [formEventUri]: true };

export const eventUriToString = ({ uid, calendar, recurrenceID }: EventURI): FormEventUri =>
  [uid, calendar, recurrenceID].filter(Boolean).join('-') as FormEventUri;

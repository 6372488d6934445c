import type { EventURI } from '@quillon/calendar-api';

declare const formEventUri: unique symbol;

/** Identifies an open event in its form. The cache and the grid identify events by `EventKey`. */
export type FormEventUri = string & { [formEventUri]: true };

export const eventUriToString = ({ uid, calendar, recurrenceID }: EventURI): FormEventUri =>
  [uid, calendar, recurrenceID].filter(Boolean).join('-') as FormEventUri;

import type { EventURI } from '@quillon/calendar-api';

/** The text under which an open event is known to its form. The cache names events by another one. */
export const eventUriToString = ({ uid, calendar, recurrenceID }: EventURI): string =>
  [uid, calendar, recurrenceID].filter(Boolean).join('-');

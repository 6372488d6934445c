import { type EventURI, parseDateTime } from '@quillon/calendar-api';
import { captureException } from '../errorReporter/errorReporter';

declare const eventKeyBrand: unique symbol;

/** The text that names an event in the cache, in lists and in the grid. */
export type EventKey = string & { [eventKeyBrand]: true };

interface EventLike {
  uid: string;
  /** The occurrence: ISO 8601 text in basic or extended form. */
  recurrenceID?: string | null;
  calendar?: { uid?: string } | null;
}

function recurrenceInstant(recurrenceID: string): string | undefined {
  try {
    return parseDateTime(recurrenceID).toISOString();
  } catch (error) {
    captureException(error);
    return undefined;
  }
}

/**
 * The text that names an event in the cache and in lists; forms know it by `eventUriToString`. Two occurrences of a
 * series differ in it, and so does the same event in two calendars.
 */
export function eventKey({ uid, recurrenceID, calendar }: EventLike): EventKey {
  const instant = recurrenceID ? recurrenceInstant(recurrenceID) : undefined;
  return [uid, ...(instant ? [instant] : []), ...(calendar ? [calendar.uid ?? ''] : [])].join(
    '/',
  ) as EventKey;
}

/** The same for an event's address. */
export const eventUriKey = ({ uid, calendar, recurrenceID }: EventURI): EventKey =>
  eventKey({ uid, calendar: { uid: calendar }, recurrenceID });

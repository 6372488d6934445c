import { type EventURI, parseDateTime } from '@quillon/calendar-api';
import { captureException } from '../errorReporter/errorReporter';

declare const eventKeyBrand: unique symbol;

/** Identifies an event in the cache, in lists and in the grid. */
export type EventKey = string & { [eventKeyBrand]: true };

interface EventLike {
  uid: string;
  /** Identifies the occurrence: a time in the basic or extended ISO 8601 format. */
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
 * Returns the key of an event in the cache and in lists; forms use `eventUriToString` instead. The key is different for
 * each occurrence of a series, and for the same event in another calendar.
 */
export function eventKey({ uid, recurrenceID, calendar }: EventLike): EventKey {
  const instant = recurrenceID ? recurrenceInstant(recurrenceID) : undefined;
  return [uid, ...(instant ? [instant] : []), ...(calendar ? [calendar.uid ?? ''] : [])].join(
    '/',
  ) as EventKey;
}

/** Like `eventKey`, but for an event URI. */
export const eventUriKey = ({ uid, calendar, recurrenceID }: EventURI): EventKey =>
  eventKey({ uid, calendar: { uid: calendar }, recurrenceID });

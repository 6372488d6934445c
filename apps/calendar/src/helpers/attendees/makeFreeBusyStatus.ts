import type { DateRange } from '@quillon/calendar-api';
import { dateIntervalEncoder, isOverlapping } from '../freeBusy/intervals';
import type { AttendeeFreeBusy } from './actions';

/** Returns whether a person is free at the time of the event. People missing from `freeBusy` are free. */
export function makeFreeBusyStatus(
  email: string,
  freeBusy: readonly AttendeeFreeBusy[],
  eventInterval: DateRange,
): 'free' | 'busy' {
  const attendee = freeBusy.find((item) => item.email === email);
  return attendee?.freebusy.some((busy) => isOverlapping(dateIntervalEncoder(busy), eventInterval))
    ? 'busy'
    : 'free';
}

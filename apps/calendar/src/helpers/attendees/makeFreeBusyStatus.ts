import type { DateRange } from '@quillon/calendar-api';
import { dateIntervalEncoder, isOverlapping } from '../freeBusy/intervals';
import type { AttendeeFreeBusy } from './actions';

/** Whether somebody has time for the event. Who is not in the list has. */
export function makeFreeBusyStatus(
  email: string,
  freeBusy: readonly AttendeeFreeBusy[],
  eventInterval: DateRange,
): 'free' | 'busy' {
  const answer = freeBusy.find((item) => item.email === email);
  return answer?.freebusy.some((busy) => isOverlapping(dateIntervalEncoder(busy), eventInterval))
    ? 'busy'
    : 'free';
}

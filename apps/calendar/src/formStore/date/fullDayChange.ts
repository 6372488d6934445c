import type { User } from '@quillon/calendar-api';
import { addDays, addMinutes } from 'date-fns';
import { fromZonedTime, toZonedTime } from 'date-fns-tz';
import { normalizeEventDates, ZERO_TZ } from '../../helpers/events/normalizeEventDates';
import type { DateValues } from './actions';

const isMidnight = (date: Date): boolean => date.getHours() === 0 && date.getMinutes() === 0;

/** A timed event that was taken over from another zone is shown in the user's. */
export function normalizeDatesWithFullday({
  from,
  to,
  fullDay,
  userTz,
  shouldCast,
}: DateValues & { userTz: User['timezone']; shouldCast: boolean }): DateValues {
  if (fullDay || isMidnight(from) || isMidnight(to)) return { from, to, fullDay };
  const isUserAhead = userTz.offset / 60 >= -new Date().getTimezoneOffset();
  return {
    ...normalizeEventDates({
      from,
      to,
      shouldCast,
      zoneFn: isUserAhead ? fromZonedTime : toZonedTime,
      tz: isUserAhead ? userTz.name : ZERO_TZ,
    }),
    fullDay,
  };
}

/** The end that people read: the last day of a full-day event, and 23:59 in place of midnight. */
export const getShownEnd = ({ to, fullDay }: DateValues): Date =>
  !fullDay && isMidnight(to) ? addMinutes(to, -1) : addDays(to, -1);

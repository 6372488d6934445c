import {
  type DateRange,
  type Holiday,
  MILLISEC_IN_MINUTE,
  MILLISEC_IN_SEC,
  MINUTES_IN_HOUR,
  parseDateTime,
  type UserFreeBusy,
  type WeekDayName,
  WeekDayNumber,
} from '@quillon/calendar-api';
import { lightFormat } from 'date-fns';
import { eventHoursLimit } from './constants';

/** Times of day, such as "09:00". */
export interface WorkingTime {
  from: string;
  to: string;
}

export interface FreeBusy {
  email: string;
  freebusy: UserFreeBusy['freebusy'];
}

export type DayOffPredicate = (date: Date) => boolean;

/** The server may return null for people who are free all the time. */
export const freeBusyDecoder = ({ user, freebusy }: UserFreeBusy): FreeBusy => ({
  email: user,
  freebusy: freebusy ?? [],
});

/** The `Date` constructor is faster than `parseDateTime`, but doesn't support the basic format ("20200814T173000Z"). */
const toDate = (time: string | Date): Date => {
  const date = new Date(time);
  return typeof time === 'string' && Number.isNaN(date.getTime()) ? parseDateTime(time) : date;
};

export const dateIntervalEncoder = ({ from, to }: { from: string | Date; to: string | Date }): DateRange => ({
  from: toDate(from),
  to: toDate(to),
});

/** Returns the same day at another time, or an invalid date if `time` can't be parsed. */
export function setTime(date: Date, time: string): Date {
  const [hours = Number.NaN, minutes = Number.NaN] = time.split(':').map(Number);
  const result = new Date(date);
  result.setHours(hours, minutes, 0, 0);
  return result;
}

/** Days off are the weekdays on which the user doesn't work, and all listed dates, whatever their `kind`. */
export function createIsHoliday(
  holidays: readonly Pick<Holiday, 'date'>[],
  workingDays: readonly WeekDayName[],
): DayOffPredicate {
  const dates = new Set(holidays.map(({ date }) => date));
  const weekdays = new Set<number>(workingDays.map((day) => WeekDayNumber[day]));
  return (date) => !weekdays.has(date.getDay()) || dates.has(lightFormat(date, 'yyyy-MM-dd'));
}

/** Intervals that only touch do not overlap. */
export const isOverlapping = (one: DateRange, other: DateRange): boolean =>
  one.from < other.to && other.from < one.to;

/** An interval in milliseconds. */
interface BusyTime {
  from: number;
  to: number;
}

/**
 * Merges overlapping intervals. Adjacent ones stay separate, because an event of zero length fits between them. Drops
 * intervals that end before they start, which the server can return.
 */
export function joinIntervals(intervals: readonly DateRange[]): BusyTime[] {
  const times = intervals
    .map(({ from, to }) => ({ from: from.getTime(), to: to.getTime() }))
    .filter(({ from, to }) => from <= to)
    .sort((one, other) => one.from - other.from);
  const joined: BusyTime[] = [];
  for (const time of times) {
    const last = joined.at(-1);
    if (last && time.from < last.to) last.to = Math.max(last.to, time.to);
    else joined.push(time);
  }
  return joined;
}

export function isFree(
  { from, to }: DateRange,
  busyTimes: readonly BusyTime[],
  isHoliday: DayOffPredicate,
): boolean {
  if (isHoliday(from) || isHoliday(to)) return false;
  const start = from.getTime();
  const end = to.getTime();
  return !busyTimes.some((busy) => start < busy.to && busy.from < end);
}

/** Whether the interval lies within the working hours of the day on which it ends. */
export const isWithinWorkingDay = ({ from, to }: DateRange, workingTime: WorkingTime): boolean =>
  setTime(to, workingTime.from) <= from && to <= setTime(to, workingTime.to);

export const isEventTooLong = ({ from, to }: DateRange): boolean =>
  Math.floor((to.getTime() - from.getTime()) / MILLISEC_IN_MINUTE) > eventHoursLimit * MINUTES_IN_HOUR;

/** `limit` intervals that last `duration` seconds, each beginning `gap` seconds after the one before. */
export const makeDateTimeIntervals = (
  start: Date,
  duration: number,
  gap: number,
  limit: number,
): DateRange[] =>
  Array.from({ length: limit }, (_, index) => {
    const from = start.getTime() + index * gap * MILLISEC_IN_SEC;
    return { from: new Date(from), to: new Date(from + duration * MILLISEC_IN_SEC) };
  });

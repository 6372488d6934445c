import { addDays, addMinutes, differenceInMinutes, set, startOfDay } from 'date-fns';
import type { DateValues } from '../../helpers/events/prepareDateValues';

const isMidnight = (date: Date): boolean => differenceInMinutes(date, startOfDay(date)) === 0;

/**
 * Adjusts an event's dates after `fullDay` was switched on or off. All-day events keep their times, so that these are
 * restored when `fullDay` is switched off. Only an end at midnight then becomes 23:59.
 */
export function switchFullDay({ from, to, fullDay }: DateValues): DateValues {
  // An event that ends at midnight doesn't include the day that starts then.
  if (fullDay) return { from, to: isMidnight(to) && to > from ? to : addDays(to, 1), fullDay };
  return { from, to: isMidnight(to) ? addMinutes(to, -1) : addDays(to, -1), fullDay };
}

/** Keeps the times of an all-day event that was moved to other days. */
export function keepTimes({ from, to, fullDay }: DateValues, before: DateValues): DateValues {
  if (!fullDay) return { from, to, fullDay };
  const withTimeOf = (day: Date, time: Date) =>
    set(day, { hours: time.getHours(), minutes: time.getMinutes() });
  return { from: withTimeOf(from, before.from), to: withTimeOf(to, before.to), fullDay };
}

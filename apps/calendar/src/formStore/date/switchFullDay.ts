import { addDays, addMinutes, differenceInMinutes, set, startOfDay } from 'date-fns';
import type { DateValues } from '../../helpers/events/prepareDateValues';

const isMidnight = (date: Date): boolean => differenceInMinutes(date, startOfDay(date)) === 0;

/**
 * What an event's dates become when it begins or ceases to take whole days, as the given flag says. Full days keep the
 * times that the event gets back with the latter.
 */
export function switchFullDay({ from, to, fullDay }: DateValues): DateValues {
  // Who ends at midnight takes nothing of the day that begins then.
  if (fullDay) return { from, to: isMidnight(to) && to > from ? to : addDays(to, 1), fullDay };
  return { from, to: isMidnight(to) ? addMinutes(to, -1) : addDays(to, -1), fullDay };
}

/** The dates of full days that were moved, with the times that they had before. */
export function keepTimes({ from, to, fullDay }: DateValues, before: DateValues): DateValues {
  if (!fullDay) return { from, to, fullDay };
  const withTimeOf = (day: Date, time: Date) =>
    set(day, { hours: time.getHours(), minutes: time.getMinutes() });
  return { from: withTimeOf(from, before.from), to: withTimeOf(to, before.to), fullDay };
}

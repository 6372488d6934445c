import { addDays, addMinutes, differenceInMinutes, startOfDay } from 'date-fns';
import type { DateValues } from './actions';

const isMidnight = (date: Date): boolean => differenceInMinutes(date, startOfDay(date)) === 0;

/** What an event's dates become when it begins or ceases to take whole days, as the given flag says. */
export function switchFullDay({ from, to, fullDay }: DateValues): DateValues {
  // Who ends at midnight takes nothing of the day that begins then.
  if (fullDay) return { from, to: isMidnight(to) && to > from ? to : addDays(to, 1), fullDay };
  return { from, to: isMidnight(to) ? addMinutes(to, -1) : addDays(to, -1), fullDay };
}

import { RecurrenceFreq } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { getWeekday, getWeekNum, type RecurrenceRule } from './rule';

/** Whether two rules describe the same repetition of an event that starts at the date. */
export function isRecurrenceEqual(previous: RecurrenceRule, next: RecurrenceRule, date: Date): boolean {
  const offset = previous.freq === RecurrenceFreq.MONTHLY ? getWeekNum(date) : 0;
  /** The rule with everything said that it leaves to the start. */
  const complete = ({ freq, until, interval, count, weekdays, monthdays, months }: RecurrenceRule) => ({
    freq,
    until,
    interval: interval || 1,
    // Without a count a series has no end, and one with a single occurrence has.
    count: count || null,
    weekdays: weekdays?.length
      ? weekdays.map((weekday) => [weekday.day, weekday.offset])
      : [[getWeekday(date), offset]],
    monthdays: monthdays?.length ? monthdays : [date.getDate()],
    months: months?.length ? months : [date.getMonth()],
  });
  return isEqual(complete(previous), complete(next));
}

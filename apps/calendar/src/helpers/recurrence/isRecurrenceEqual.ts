import { isEqual } from 'es-toolkit';
import { nameDays } from './nameDays';
import type { RecurrenceRule } from './rule';

/** Whether two rules describe the same repetition of an event that starts at the date. */
export function isRecurrenceEqual(previous: RecurrenceRule, next: RecurrenceRule, date: Date): boolean {
  /** The rule with everything said that it leaves to the start. */
  const complete = (rule: RecurrenceRule) => {
    const { freq, until, interval, count, weekdays, monthdays, months } = nameDays(rule, date);
    return {
      freq,
      until,
      interval: interval || 1,
      // Without a count a series has no end, and one with a single occurrence has.
      count: count || null,
      weekdays: weekdays?.map(({ day, offset }) => [day, offset]) ?? [],
      monthdays: monthdays?.length ? monthdays : [date.getDate()],
      months: months?.length ? months : [date.getMonth()],
    };
  };
  return isEqual(complete(previous), complete(next));
}

import { isEqual } from 'es-toolkit';
import { nameDays } from './nameDays';
import type { RecurrenceRule } from './rule';

/** Compares two rules of an event that starts on `date`. Days that a rule doesn't name are taken from that date. */
export function isRecurrenceEqual(previous: RecurrenceRule, next: RecurrenceRule, date: Date): boolean {
  /** Fills in the fields that the rule takes from the event's start. */
  const complete = (rule: RecurrenceRule) => {
    const { freq, until, interval, count, weekdays, monthdays, months } = nameDays(rule, date);
    return {
      freq,
      until,
      interval: interval || 1,
      // Doesn't default to 1, because a series with a count of 1 has only a single occurrence.
      count: count || null,
      weekdays: weekdays?.map(({ day, offset }) => [day, offset]) ?? [],
      monthdays: monthdays?.length ? monthdays : [date.getDate()],
      months: months?.length ? months : [date.getMonth()],
    };
  };
  return isEqual(complete(previous), complete(next));
}

import { RecurrenceFreq } from '@quillon/calendar-api';
import { everyWeek, getWeekday, type RecurrenceRule } from './rule';

/**
 * Adds the weekday or the day of the month to a rule that takes it from the event's start. Returns other rules
 * unchanged, yearly ones included: their day would need a month, and months are set by the server.
 */
export function nameDays(rule: RecurrenceRule, start: Date): RecurrenceRule {
  if (rule.freq === RecurrenceFreq.WEEKLY && !rule.weekdays?.length) {
    return { ...rule, weekdays: [everyWeek(getWeekday(start))] };
  }
  if (rule.freq === RecurrenceFreq.MONTHLY && !rule.weekdays?.length && !rule.monthdays?.length) {
    return { ...rule, monthdays: [start.getDate()] };
  }
  return rule;
}

import { RecurrenceFreq } from '@quillon/calendar-api';
import { everyWeek, getWeekday, type RecurrenceRule } from './rule';

/**
 * The rule with the weekday or the day of the month said that it leaves to the start of its event; the rule itself when
 * it leaves none. A yearly one stays as it is: without its month a day means nothing, and months are the server's.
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

import { RecurrenceFreq } from '@quillon/calendar-api';
import { everyWeek, getWeekday, type RecurrenceRule } from './rule';

/** The rule with the days said that it leaves to the start of its event; the rule itself when it leaves none. */
export function nameDays(rule: RecurrenceRule, start: Date): RecurrenceRule {
  const { freq, weekdays, monthdays, months } = rule;
  if (freq === 'never' || freq === RecurrenceFreq.DAILY) return rule;
  const isWeekly = freq === RecurrenceFreq.WEEKLY;
  const hasDays = weekdays?.length || (!isWeekly && monthdays?.length);
  const hasMonth = freq !== RecurrenceFreq.YEARLY || months?.length;
  if (hasDays && hasMonth) return rule;
  return {
    ...rule,
    ...(!hasDays &&
      (isWeekly ? { weekdays: [everyWeek(getWeekday(start))] } : { monthdays: [start.getDate()] })),
    ...(!hasMonth && { months: [start.getMonth()] }),
  };
}

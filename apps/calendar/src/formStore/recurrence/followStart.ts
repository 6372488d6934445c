import { isWeekend } from 'date-fns';
import { isEqual } from 'es-toolkit';
import {
  defaultRecurrence,
  getWeekday,
  getWeekNum,
  type RecurrenceRule,
  WORK_WEEK_DAYS_ARRAY,
} from '../../helpers/recurrence/rule';
import type { FormSlot } from '../slots/formSlot';
import { getWeekOfMonth, isNever } from './options';

/** The rule as it would be if all days that it names were the date's. */
function nameDays(rule: RecurrenceRule, date: Date): RecurrenceRule {
  const { weekdays, monthdays, months } = rule;
  const offset = weekdays?.[0]?.offset ?? null;
  // Rules of other forms can count from the month's end.
  const week = offset && (offset < 0 ? getWeekNum(date) : getWeekOfMonth(date));
  return {
    ...rule,
    weekdays: weekdays?.length ? [{ day: getWeekday(date), offset: week }] : weekdays,
    monthdays: monthdays?.length ? [date.getDate()] : monthdays,
    months: months?.length ? [date.getMonth()] : months,
  };
}

/**
 * The rule of an event whose start moves, as the form's choices show it from then on: "в третью среду" becomes "в
 * четвертую субботу". A rule with days or an interval of its own stays as it is.
 */
export function followStart(rule: RecurrenceRule, from: Date, start: Date): RecurrenceRule {
  const isReadyMade = (rule.interval || 1) === 1 && isEqual(nameDays(rule, from), rule);
  return isReadyMade ? nameDays(rule, start) : rule;
}

/** The repetition of a form whose start moves. Workdays are no choice for an event that begins at a weekend. */
export function moveRecurrence(
  { recurrence, recurrenceOptions, date }: Pick<FormSlot, 'recurrence' | 'recurrenceOptions' | 'date'>,
  start: Date,
): RecurrenceRule {
  const isWorkdays = isEqual(recurrence.weekdays, WORK_WEEK_DAYS_ARRAY);
  if (isWorkdays && isWeekend(start) && recurrenceOptions.some(isNever)) return defaultRecurrence;
  return followStart(recurrence, date.dateValues.from, start);
}

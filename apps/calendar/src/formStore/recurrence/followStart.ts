import { isSameDay, isWeekend } from 'date-fns';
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

const isEmptyOrSingleMatch = <Item>(
  items: readonly Item[] | null,
  isWanted: (item: Item) => boolean,
): boolean => !items || (items.length < 2 && items.every(isWanted));

/** Whether a rule has the interval 1 and no days other than those of the given date, like the predefined options. */
function isPredefined({ interval, weekdays, monthdays, months }: RecurrenceRule, date: Date): boolean {
  // Other forms save a month's last weekday as -1, and older rules can have a fifth week.
  const weeks = [getWeekNum(date), Math.ceil(date.getDate() / 7)];
  return (
    (interval || 1) === 1 &&
    isEmptyOrSingleMatch(
      weekdays,
      ({ day, offset }) => day === getWeekday(date) && (!offset || weeks.includes(offset)),
    ) &&
    isEmptyOrSingleMatch(monthdays, (day) => day === date.getDate()) &&
    isEmptyOrSingleMatch(months, (month) => month === date.getMonth())
  );
}

/**
 * Adjusts a rule to a moved start, in the same way as the form's options change: "в третью среду" becomes "в четвертую
 * субботу". Returns rules with custom days or a custom interval unchanged.
 */
export function followStart(rule: RecurrenceRule, from: Date, start: Date): RecurrenceRule {
  if (!isPredefined(rule, from)) return rule;
  const day = getWeekday(start);
  return {
    ...rule,
    weekdays: rule.weekdays?.map(({ offset }) => ({ day, offset: offset && getWeekOfMonth(start) })) ?? null,
    monthdays: rule.monthdays?.map(() => start.getDate()) ?? null,
    months: rule.months?.map(() => start.getMonth()) ?? null,
  };
}

/**
 * Adjusts a form's rule to a moved start. A rule for workdays is removed if the new start is at a weekend, where that
 * option isn't offered. Existing series keep it.
 */
export function moveRecurrence(
  { recurrence, recurrenceOptions, date }: Pick<FormSlot, 'recurrence' | 'recurrenceOptions' | 'date'>,
  start: Date,
): RecurrenceRule {
  const { from } = date.dateValues;
  if (isSameDay(from, start)) return recurrence;
  const isWorkdays = isEqual(recurrence.weekdays, WORK_WEEK_DAYS_ARRAY);
  if (isWorkdays && isWeekend(start) && recurrenceOptions.some(isNever)) return defaultRecurrence;
  return followStart(recurrence, from, start);
}

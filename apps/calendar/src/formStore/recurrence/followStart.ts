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

const isOneAtMost = <Item>(items: readonly Item[] | null, isWanted: (item: Item) => boolean): boolean =>
  !items || (items.length < 2 && items.every(isWanted));

/** Whether a rule names no other days than the date's, as ready-made choices do. */
function isReadyMade({ interval, weekdays, monthdays, months }: RecurrenceRule, date: Date): boolean {
  // Other forms count from the month's end, and older rules have a fifth week.
  const weeks = [getWeekNum(date), Math.ceil(date.getDate() / 7)];
  return (
    (interval || 1) === 1 &&
    isOneAtMost(
      weekdays,
      ({ day, offset }) => day === getWeekday(date) && (!offset || weeks.includes(offset)),
    ) &&
    isOneAtMost(monthdays, (day) => day === date.getDate()) &&
    isOneAtMost(months, (month) => month === date.getMonth())
  );
}

/**
 * The rule of an event whose start moves, as the form's choices show it from then on: "в третью среду" becomes "в
 * четвертую субботу". A rule with days or an interval of its own stays as it is.
 */
export function followStart(rule: RecurrenceRule, from: Date, start: Date): RecurrenceRule {
  if (!isReadyMade(rule, from)) return rule;
  const day = getWeekday(start);
  return {
    ...rule,
    weekdays: rule.weekdays?.map(({ offset }) => ({ day, offset: offset && getWeekOfMonth(start) })) ?? null,
    monthdays: rule.monthdays?.map(() => start.getDate()) ?? null,
    months: rule.months?.map(() => start.getMonth()) ?? null,
  };
}

/** The repetition of a form whose start moves. Workdays are no choice for an event that begins at a weekend. */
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

import {
  type RecurrenceRule as ApiRule,
  RecurrenceFreq,
  type RecurrenceWeekday,
  WeekDayName,
} from '@quillon/calendar-api';
import { addWeeks } from 'date-fns';
import { enumMember } from '../../utils/enumMember';
import { isValidTypedArray } from '../../utils/isValidTypedArray';
import { parseDate } from '../../utils/parseDate';

/** How an event repeats. "never" stands for a single event; it exists in the client only and is never sent. */
export type RecurrenceRule = Omit<ApiRule, 'freq'> & { freq: RecurrenceFreq | 'never' };

export const defaultRecurrence: Readonly<RecurrenceRule> = {
  freq: 'never',
  interval: null,
  weekdays: null,
  monthdays: null,
  months: null,
  count: null,
  until: null,
};

export const makeRecurrence = (input?: Partial<RecurrenceRule>): RecurrenceRule => ({
  ...defaultRecurrence,
  ...input,
});

/** Weekdays from Monday to Sunday. The schema's enum has another order. */
export const SORTED_WEEKDAYS: readonly WeekDayName[] = [
  WeekDayName.MO,
  WeekDayName.TU,
  WeekDayName.WE,
  WeekDayName.TH,
  WeekDayName.FR,
  WeekDayName.SA,
  WeekDayName.SU,
];

export const everyWeek = (day: WeekDayName): RecurrenceWeekday => ({ day, offset: 0 });

export const FULL_WEEK_DAYS_ARRAY: readonly RecurrenceWeekday[] = SORTED_WEEKDAYS.map(everyWeek);
export const WORK_WEEK_DAYS_ARRAY: readonly RecurrenceWeekday[] = FULL_WEEK_DAYS_ARRAY.slice(0, 5);

export const makeWeekdays = (days: readonly WeekDayName[]): RecurrenceWeekday[] =>
  days.map((day) => ({ day, offset: null }));

/** The local weekday of the date. */
export const getWeekday = (date: Date): WeekDayName =>
  SORTED_WEEKDAYS[(date.getDay() + 6) % 7] as WeekDayName;

/** The number of the date's weekday in its month, as rules count it: 1 to 4, or -1 for the last one. */
export function getWeekNum(date: Date): number {
  const isLast = addWeeks(date, 1).getMonth() !== date.getMonth();
  return isLast ? -1 : Math.ceil(date.getDate() / 7);
}

export const sortWeekdays = (weekdays: readonly RecurrenceWeekday[]): RecurrenceWeekday[] =>
  [...weekdays].sort((a, b) => SORTED_WEEKDAYS.indexOf(a.day) - SORTED_WEEKDAYS.indexOf(b.day));

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isNumber = (value: unknown): value is number => typeof value === 'number';

export const isValidWeekday = (value: unknown): value is RecurrenceWeekday =>
  isRecord(value) &&
  enumMember(WeekDayName, value.day) !== undefined &&
  (value.offset === null || isNumber(value.offset));

/** Whether an external value is a complete rule: all seven fields are required, and "never" isn't a frequency. */
export const isValidRecurrence = (value: unknown): value is ApiRule =>
  isRecord(value) &&
  enumMember(RecurrenceFreq, value.freq) !== undefined &&
  (value.interval === null || isNumber(value.interval)) &&
  (value.count === null || isNumber(value.count)) &&
  (value.until === null || (typeof value.until === 'string' && parseDate(value.until) !== undefined)) &&
  (value.months === null || isValidTypedArray(value.months, isNumber)) &&
  (value.monthdays === null || isValidTypedArray(value.monthdays, isNumber)) &&
  (value.weekdays === null || isValidTypedArray(value.weekdays, isValidWeekday));

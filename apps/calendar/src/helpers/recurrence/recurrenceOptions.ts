import { RecurrenceFreq } from '@quillon/calendar-api';
import { isWeekend } from 'date-fns';
import { RECURRENCE_DROPDOWN_OPTIONS_TYPES } from './names';
import { getRecurrenceText } from './recurrenceText';
import {
  FULL_WEEK_DAYS_ARRAY,
  getWeekday,
  getWeekNum,
  makeRecurrence,
  type RecurrenceRule,
  WORK_WEEK_DAYS_ARRAY,
} from './rule';

type OptionName = (typeof RECURRENCE_DROPDOWN_OPTIONS_TYPES)[keyof typeof RECURRENCE_DROPDOWN_OPTIONS_TYPES];

/** A choice of the recurrence field. Its text tells it from the others: rules that read the same are one choice. */
export interface RecurrenceOption {
  value: RecurrenceRule;
  text: string;
  /** A rule that is none of the ready-made ones has none. */
  testId?: OptionName;
}

const { NEVER, EVERYDAY, WEEKDAYS, EVERYWEEK, EVERYMONTH, EVERYMONTHWEEKDAY, EVERYYEAR } =
  RECURRENCE_DROPDOWN_OPTIONS_TYPES;

/** The ready-made repetitions of an event that starts at the date. */
export function getRecurrenceDefaultOptions(date: Date): RecurrenceOption[] {
  const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
  const weekdays = isWeekend(date) ? FULL_WEEK_DAYS_ARRAY.slice(5) : [...WORK_WEEK_DAYS_ARRAY];
  const weekdayOfMonth = { day: getWeekday(date), offset: getWeekNum(date) };
  const rules: [testId: OptionName, rule: Partial<RecurrenceRule>][] = [
    [NEVER, { freq: 'never' }],
    [EVERYDAY, { freq: DAILY }],
    [WEEKDAYS, { freq: WEEKLY, weekdays }],
    [EVERYWEEK, { freq: WEEKLY }],
    [EVERYMONTH, { freq: MONTHLY }],
    [EVERYMONTHWEEKDAY, { freq: MONTHLY, weekdays: [weekdayOfMonth] }],
    [EVERYYEAR, { freq: YEARLY }],
  ];
  return rules.map(([testId, rule]) => {
    const value = makeRecurrence(rule);
    return { value, text: getRecurrenceText(value, date), testId };
  });
}

interface RecurrenceOptions {
  /** Null: the rule can only be changed in the custom editor. */
  options: RecurrenceOption[] | null;
  activeOption: RecurrenceOption;
}

/** What the recurrence field offers for an event that starts at the date, and which of it the rule is. */
export function getRecurrenceOptions(
  rule: RecurrenceRule,
  date: Date,
  enableCustomRecurrence: boolean,
): RecurrenceOptions {
  const text = getRecurrenceText(rule, date);
  const options = getRecurrenceDefaultOptions(date);
  const defaultOption = options.find((option) => option.text === text);
  if (defaultOption) return { options, activeOption: defaultOption };
  const activeOption = { value: rule, text };
  return { options: enableCustomRecurrence ? null : [...options, activeOption], activeOption };
}

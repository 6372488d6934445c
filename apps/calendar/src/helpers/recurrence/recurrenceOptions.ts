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

/** An option of the recurrence field, identified by `text`: rules with the same text are the same option. */
export interface RecurrenceOption {
  value: RecurrenceRule;
  text: string;
  /** Absent for rules that aren't presets. */
  testId?: OptionName;
}

const { NEVER, EVERYDAY, WEEKDAYS, EVERYWEEK, EVERYMONTH, EVERYMONTHWEEKDAY, EVERYYEAR } =
  RECURRENCE_DROPDOWN_OPTIONS_TYPES;

/** Returns the preset rules for an event that starts on `date`. */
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
  /** Null if the rule can only be changed in the custom editor. */
  options: RecurrenceOption[] | null;
  activeOption: RecurrenceOption;
}

/** Returns the options of the recurrence field for an event that starts on `date`, and the one that `rule` matches. */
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

import { RecurrenceFreq, type WeekDayName } from '@quillon/calendar-api';
import { LegacyRecurrenceNamesType, RecurrenceNamesType } from '../../helpers/recurrence/names';
import {
  FULL_WEEK_DAYS_ARRAY,
  getWeekday,
  type RecurrenceRule,
  WORK_WEEK_DAYS_ARRAY,
} from '../../helpers/recurrence/rule';

const Names = RecurrenceNamesType;
const { DAILY, WEEKLY, MONTHLY, YEARLY } = LegacyRecurrenceNamesType;

/** A recurrence rule as the legacy front end shows it. */
export interface LegacyRecurrenceRule {
  /** Empty if the event doesn't repeat. */
  freq: LegacyRecurrenceNamesType | '';
  interval?: number;
  byday?: WeekDayName[];
  bymonthday?: number[];
}

/**
 * Converts an option or a rule of the form for the legacy front end, which supports fewer rules and shows some as
 * others. Don't correct the results: the legacy front end has always received them like that.
 */
export function getLegacyRecurrence(
  keyOrRule: RecurrenceNamesType | RecurrenceRule,
  date: Date,
): LegacyRecurrenceRule {
  const rule = typeof keyOrRule === 'string' ? null : keyOrRule;
  const day = getWeekday(date);
  const is = (key: RecurrenceNamesType, freq?: RecurrenceFreq) =>
    keyOrRule === key || (rule !== null && rule.freq === freq);

  if (keyOrRule === Names.EVERYMONTH || (rule?.freq === RecurrenceFreq.MONTHLY && !rule.weekdays)) {
    return { freq: MONTHLY, interval: 1, bymonthday: [date.getDate()] };
  }
  if (
    keyOrRule === Names.WEEKDAYS ||
    (rule?.freq === RecurrenceFreq.WEEKLY && rule.weekdays?.length === WORK_WEEK_DAYS_ARRAY.length)
  ) {
    return { freq: WEEKLY, interval: 1, byday: WORK_WEEK_DAYS_ARRAY.map((weekday) => weekday.day) };
  }
  if (keyOrRule === Names.EVERYMONTHWEEKDAY) return { freq: WEEKLY, interval: 4, byday: [day] };
  if (rule?.freq === RecurrenceFreq.WEEKLY) return { freq: WEEKLY, byday: [day] };
  if (is(Names.EVERYDAY, RecurrenceFreq.DAILY)) {
    return { freq: WEEKLY, interval: 1, byday: FULL_WEEK_DAYS_ARRAY.map((weekday) => weekday.day) };
  }
  if (keyOrRule === Names.EVERYWEEK) return { freq: WEEKLY, interval: 1, byday: [day] };
  if (is(Names.EVERYYEAR, RecurrenceFreq.YEARLY)) return { freq: YEARLY, interval: 1 };
  return { freq: '' };
}

/** Converts a form's rule after the start has moved. The n-th weekday of a month can only be converted as an option. */
export const getLegacyRecurrenceAfterMove = (rule: RecurrenceRule, date: Date): LegacyRecurrenceRule =>
  getLegacyRecurrence(
    rule.freq === RecurrenceFreq.MONTHLY && rule.weekdays ? Names.EVERYMONTHWEEKDAY : rule,
    date,
  );

/** The recurrence rule in a change that is saved through the legacy front end. */
export interface LegacyEditRecurrence {
  freq: LegacyRecurrenceNamesType;
  interval?: number | null;
  /** "MO"; in a monthly rule "1MO", "-1FR". */
  byday?: string[];
  bymonthday?: number[];
}

export function getLegacyEditRecurrence(rule: RecurrenceRule): LegacyEditRecurrence | undefined {
  const { interval, weekdays, monthdays } = rule;
  switch (rule.freq) {
    case RecurrenceFreq.DAILY:
      return { freq: DAILY, interval };
    case RecurrenceFreq.WEEKLY:
      return { freq: WEEKLY, interval, byday: weekdays?.map(({ day }) => day) };
    case RecurrenceFreq.MONTHLY:
      return weekdays
        ? { freq: MONTHLY, byday: weekdays.map(({ day, offset }) => `${offset || ''}${day}`) }
        : { freq: MONTHLY, interval, bymonthday: monthdays ?? undefined };
    case RecurrenceFreq.YEARLY:
      return { freq: YEARLY, interval };
    default:
      return undefined;
  }
}

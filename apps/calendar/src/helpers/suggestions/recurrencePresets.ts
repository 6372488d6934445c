/*
 * Provides the recurrence rules that the suggestion cards put in their payloads, all with an
 * interval of 1.
 */
import { RecurrenceFreq } from '@quillon/calendar-api';
import { makeRecurrence, WORK_WEEK_DAYS_ARRAY } from '../recurrence/rule';

export const fakeEveryday = makeRecurrence({ freq: RecurrenceFreq.DAILY, interval: 1 });
/**
 * Passes a copy of the weekdays, so the rule does not share its array with the constant.
 */
export const fakeWeekday = makeRecurrence({
  freq: RecurrenceFreq.WEEKLY,
  interval: 1,
  weekdays: [...WORK_WEEK_DAYS_ARRAY],
});
/**
 * Names no weekday, unlike the rule above.
 */
export const fakeEveryWeek = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, interval: 1 });
export const fakeEveryMonth = makeRecurrence({ freq: RecurrenceFreq.MONTHLY, interval: 1 });
export const fakeEveryYear = makeRecurrence({ freq: RecurrenceFreq.YEARLY, interval: 1 });

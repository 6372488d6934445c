/*
 * Checks the expansion of recurrence rules into dates, with one table row per kind of rule. Each
 * row gives a rule, the day on which the series starts and the first dates expected, and one
 * shared test body runs them all.
 */
import { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { expect, it } from 'vitest';
import { type Rule, recurrenceStarts } from './recurrence';

const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
const { MO, WE, FR, SU } = WeekDayName;
/**
 * An offset of 0 means each such weekday, not a certain one in the month.
 */
const on = (...days: WeekDayName[]) => days.map((day) => ({ day, offset: 0 }));

// 1 March 2021 is a Monday.
it.each<[string, Rule, start: string, expected: string]>([
  ['every other day', { freq: DAILY, interval: 2 }, '2021-03-01', '03-01 03-03 03-05 03-07'],
  ['some weekdays only', { freq: DAILY, weekdays: on(MO, WE, FR) }, '2021-03-05', '03-05 03-08 03-10 03-12'],
  ['two days a week', { freq: WEEKLY, weekdays: on(FR, MO) }, '2021-03-01', '03-01 03-05 03-08 03-12'],
  [
    'every second week',
    { freq: WEEKLY, interval: 2, weekdays: on(MO, SU) },
    '2021-03-03',
    '03-03 03-07 03-15 03-21',
  ],
  ['the 31st, skipping shorter months', { freq: MONTHLY }, '2021-03-31', '03-31 05-31 07-31 08-31'],
  [
    'the last Friday',
    { freq: MONTHLY, weekdays: [{ day: FR, offset: -1 }] },
    '2021-03-26',
    '03-26 04-30 05-28 06-25',
  ],
  [
    'the second Monday',
    { freq: MONTHLY, weekdays: [{ day: MO, offset: 2 }] },
    '2021-03-08',
    '03-08 04-12 05-10 06-14',
  ],
  ['two days of the month', { freq: MONTHLY, monthdays: [5, 20] }, '2021-03-05', '03-05 03-20 04-05 04-20'],
  ['yearly on 29 February, only in leap years', { freq: YEARLY }, '2020-02-29', '02-29 02-29 02-29 02-29'],
  ['a limited number of occurrences', { freq: DAILY, count: 2 }, '2021-03-01', '03-01 03-02'],
  ['an end date', { freq: DAILY, until: Date.parse('2021-03-03T12:00Z') }, '2021-03-01', '03-01 03-02 03-03'],
])('%s', (_, rule, start, expected) => {
  // The distant end leaves room for four leap days after the start in 2020: 2020, 2024, 2028 and
  // 2032.
  const starts = recurrenceStarts(rule, Date.parse(`${start}T10:00Z`), Date.parse('2034-01-01'));
  // Checks the full list, not just the first four: each occurrence must keep the start's time of
  // day.
  expect(starts.every((time) => new Date(time).getUTCHours() === 10)).toBe(true);
  // The year is cut off, so the leap-day row expects the same text four times. Rows with a count
  // or an end date expect fewer than four dates, which proves that the series stops.
  const days = starts.slice(0, 4).map((time) => new Date(time).toISOString().slice(5, 10));
  expect(days.join(' ')).toBe(expected);
});

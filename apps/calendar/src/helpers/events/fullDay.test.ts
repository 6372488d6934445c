/*
 * Checks that all-day dates survive conversion between UTC and local time in zones far from UTC
 * and across clock changes, and that timed events pass through untouched.
 */
import { addDays, lightFormat } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { toFullDayEnd, toLastDay, toLocalDates, toLocalDay, toStoredDates, toStoredDay } from './fullDay';

afterEach(() => {
  vi.unstubAllEnvs();
});

it.each([
  ['Pacific/Honolulu', [2021, 0, 1]],
  ['Pacific/Tongatapu', [2021, 0, 1]],
  // Weeks in which the clock changes, in both directions.
  ['America/New_York', [2021, 2, 10]],
  ['America/New_York', [2021, 10, 3]],
  ['Europe/Berlin', [2021, 2, 24]],
  ['Pacific/Auckland', [2021, 8, 22]],
  ['Pacific/Auckland', [2021, 3, 1]],
] as const)('a day keeps its date in every conversion, in %s from %j on', (zone, [year, month, date]) => {
  // Must come before the first local date is built, since the zone decides which moment that date
  // means.
  vi.stubEnv('TZ', zone);
  const first = new Date(year, month, date);
  for (const day of Array.from({ length: 8 }, (_, index) => addDays(first, index))) {
    const text = lightFormat(day, 'yyyy-MM-dd');
    expect(toStoredDay(day).toISOString()).toBe(`${text}T00:00:00.000Z`);
    expect(toLocalDay(toStoredDay(day))).toEqual(day);

    const end = toFullDayEnd(day);
    // Days of 23 or 25 hours must still end at local midnight.
    expect([end.getHours(), toLastDay(end)]).toEqual([0, day]);
    const dates = { from: day, to: end };
    expect(toLocalDates({ ...toStoredDates({ ...dates, fullDay: true }), fullDay: true })).toEqual(dates);
  }
});

it('the dates of timed events stay unchanged, even at 00:00 UTC', () => {
  vi.stubEnv('TZ', 'America/New_York');
  // The start looks like a stored day, so only `fullDay: false` prevents its conversion. In New
  // York it is 20:00 on 19 March.
  const event = { from: new Date('2021-03-20T00:00Z'), to: new Date('2021-03-20T01:00Z'), fullDay: false };
  expect({ ...toStoredDates(event), fullDay: false }).toEqual(event);
  expect({ ...toLocalDates(event), fullDay: false }).toEqual(event);
});

/*
 * Checks the Monday-first order of weekdays and the validation of rules that come from outside.
 * The validation rows mostly change one complete weekly rule, so a failure points at the changed
 * field.
 */
import { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { getWeekday, isValidRecurrence, makeRecurrence, makeWeekdays, sortWeekdays } from './rule';

const { MO, SU, WE } = WeekDayName;

test('weekdays are sorted from Monday to Sunday', () => {
  // getDay() returns 0 for Sunday, which has to become the last weekday here.
  expect(getWeekday(new Date(2026, 4, 10))).toBe(SU);
  expect(getWeekday(new Date(2026, 4, 11))).toBe(MO);

  const given = makeWeekdays([SU, MO, WE]);
  expect(sortWeekdays(given)).toEqual(makeWeekdays([MO, WE, SU]));
  // Sorting must leave the caller's list as it was.
  expect(given).toEqual(makeWeekdays([SU, MO, WE]));
});

const weekly = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, interval: 1, weekdays: makeWeekdays([MO]) });

// Unknown properties are accepted. A missing value has to be null: undefined is rejected, also for
// a weekday's offset.
test.each([
  [weekly, true],
  [{ ...weekly, until: '2026-12-31T00:00:00.000Z', months: [1], monthdays: [31], extra: 'x' }, true],
  [null, false],
  ['DAILY', false],
  [makeRecurrence(), false],
  [{ ...weekly, freq: 'weekly' }, false],
  [{ ...weekly, months: undefined }, false],
  [{ ...weekly, interval: '1' }, false],
  [{ ...weekly, until: 'soon' }, false],
  [{ ...weekly, monthdays: ['1'] }, false],
  [{ ...weekly, weekdays: [{ day: 'Mo', offset: null }] }, false],
  [{ ...weekly, weekdays: [{ day: MO }] }, false],
])('isValidRecurrence %#: %j', (value, expected) => {
  expect(isValidRecurrence(value)).toBe(expected);
});

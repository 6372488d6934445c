/*
 * Checks which unit an interval in seconds is converted to, especially around the boundaries: 3599
 * stays in minutes, 3600 becomes one hour.
 */
import { ReminderType } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { EReminderUnit, parseReminders } from './unitReminders';

const { MINUTES, HOURS, DAYS, WEEKS } = EReminderUnit;

// Results aren't rounded: 5400 seconds are 1.5 hours.
test.each([
  [0, 0, MINUTES],
  [59, 59 / 60, MINUTES],
  [3599, 3599 / 60, MINUTES],
  [3600, 1, HOURS],
  [5400, 1.5, HOURS],
  [86_400, 1, DAYS],
  [90_000, 90_000 / 86_400, DAYS],
  [604_800, 1, WEEKS],
  [1_209_600, 2, WEEKS],
])('%d seconds are %d %s', (seconds, interval, unit) => {
  const type = ReminderType.email;
  expect(parseReminders([{ interval: seconds, type }])).toEqual([{ interval, type, unit }]);
});

/*
 * Checks the conversion in both directions: 90 seconds become 1 minute, and converting back gives
 * 60, because the remainder of 30 is dropped.
 */
import { expect, test } from 'vitest';
import { CustomReminderUnit, toCustomInterval, toSeconds } from './customReminder';

const { MINUTES, HOURS, DAYS, WEEKS } = CustomReminderUnit;

test.each([
  [0, 0, MINUTES],
  [90, 1, MINUTES],
  [5400, 90, MINUTES],
  [90000, 25, HOURS],
  [86400, 1, DAYS],
  [1209600, 2, WEEKS],
])('converts %i seconds to %i %s', (seconds, count, unit) => {
  expect(toCustomInterval(seconds)).toEqual({ count, unit });
  expect(toSeconds({ count, unit })).toBe(seconds - (seconds % 60));
});

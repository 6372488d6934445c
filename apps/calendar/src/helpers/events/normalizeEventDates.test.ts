/*
 * Checks that noon is read as wall time of the given zone, 09:00 UTC for Volgograd at UTC+3, and
 * that null and uncast dates pass through unchanged.
 */
import { fromZonedTime } from 'date-fns-tz';
import { expect, test } from 'vitest';
import { normalizeEventDates } from './normalizeEventDates';

const from = new Date(2024, 2, 20, 12);

test.each([
  ['Europe/Volgograd', '2024-03-20T09:00:00.000Z'],
  ['', '2024-03-20T12:00:00.000Z'],
])('noon in the zone "%s" is %s', (tz, text) => {
  const dates = { from, to: null, zoneFn: fromZonedTime, tz };
  expect(normalizeEventDates({ ...dates, shouldCast: true })).toEqual({ from: new Date(text), to: null });
  expect(normalizeEventDates({ ...dates, shouldCast: false })).toEqual({ from, to: null });
});

/*
 * Checks how `intervalsFormat` shortens dates across one list of hour-long slots, with 12 May 2026
 * passed in as today.
 */
import { expect, test } from 'vitest';
import { intervalsFormat } from './intervalsFormat';

/** A time in May 2026, which begins on a Friday. */
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 4, day, hours, minutes);
/**
 * Hour 24 rolls over to the next day, so `slot(14, 23)` ends on the 15th at 0:00.
 */
const slot = (day: number, hours: number, minutes = 0) => ({
  from: at(day, hours, minutes),
  to: at(day, hours + 1, minutes),
});

test('each day is named once, and today not at all', () => {
  const slots = [slot(12, 9), slot(12, 11, 30), slot(13, 10), slot(13, 12), slot(14, 23), slot(15, 0)];
  expect(intervalsFormat(slots, at(12, 8))).toEqual([
    '9:00 - 10:00',
    '11:30 - 12:30',
    'Ср, 13 мая 10:00 - 11:00',
    '12:00 - 13:00',
    'Чт, 14 мая 23:00 - Пт, 15 мая 0:00',
    'Пт, 15 мая 0:00 - 1:00',
  ]);
});

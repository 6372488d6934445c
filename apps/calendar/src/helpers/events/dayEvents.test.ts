/*
 * Tests how events are split into timed and all-day ones, and which timed events belong to a given
 * day.
 */
import { expect, it } from 'vitest';
import { filterEventsForToday, partitionDayEvents } from './dayEvents';

const day = new Date(2024, 2, 5, 12);
const at = (date: number, hours: number, milliseconds = 0) =>
  new Date(2024, 2, date, hours, 0, 0, milliseconds);
const event = (from: Date, to: Date, fullDay = false) => ({ from, to, fullDay });

it('events of 24 hours or more count as all-day, shorter ones do not', () => {
  // Covers both sides of the limit: exactly 24 hours is all-day, one millisecond less is not. The
  // last event has no length and counts only through `fullDay`.
  const fullDay = [event(at(5, 9), at(6, 9)), event(at(5, 9), at(5, 9), true)];
  const inDay = [event(at(5, 9, 1), at(6, 9)), event(at(5, 9), at(5, 10))];
  // The two kinds alternate in the input, which shows that both lists keep its order.
  expect(partitionDayEvents([inDay[0]!, fullDay[0]!, inDay[1]!, fullDay[1]!])).toEqual({
    inDayEvents: inDay,
    fullDayEvents: fullDay,
  });
});

it.each([
  ['ends on the day is kept', event(at(4, 22), at(5, 1)), true],
  ['starts on the day is kept', event(at(5, 23), at(6, 2)), true],
  ['is in progress is kept', event(at(4, 20), at(5, 19)), true],
  ['starts the next day is excluded', event(at(6, 9), at(6, 10)), false],
  ['lasts 24 hours is excluded', event(at(5, 0), at(6, 0)), false],
])('an event that %s', (_, item, expected) => {
  expect(filterEventsForToday(item, day)).toBe(expected);
});

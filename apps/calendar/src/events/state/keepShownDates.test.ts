/*
 * Checks `keepShownDates` by feeding it dates made in Tokyo and comparing the result with dates in
 * the zone of the machine that runs the test.
 */
import { expect, test } from 'vitest';
import { getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { keepShownDates } from './keepShownDates';

/**
 * Tokyo is nine hours ahead of UTC, so `inTokyo(20, 10)` is 01:00 UTC on 20 May; `Date.UTC` rolls
 * negative hours back to the previous day.
 */
const inTokyo = (day: number, hours = 0) => new Date(Date.UTC(2026, 4, day, hours - 9));
const here = (day: number, hours = 0) => new Date(2026, 4, day, hours);

test.each([
  ['a new event', '', false, [inTokyo(20, 10), inTokyo(20, 11)], [here(20, 10), here(20, 11)]],
  ['a saved event', 'a', false, [inTokyo(20, 10), inTokyo(20, 12)], [inTokyo(20, 10), inTokyo(20, 12)]],
  ['a saved all-day event', 'a', true, [inTokyo(20), inTokyo(21)], [here(20), here(21)]],
] as const)('the dates of %s after leaving Tokyo', (_, uid, fullDay, [from, to], expected) => {
  const state = keepShownDates({ ...getDefaultFormState(), uid, fullDay, from, to }, 'Asia/Tokyo');
  expect([state.from, state.to]).toEqual(expected);
});

/*
 * Freezes the clock at 7 May 2026, 10:20, so that the fallback to today is predictable. Month 13
 * of 2022 rolls over to January 2023, while 'soon' isn't a number and gives today.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getDayInterval } from './getDayInterval';

afterEach(() => {
  vi.useRealTimers();
});

it.each([
  [['2026', '5', '8'], new Date(2026, 4, 8)],
  [['2022', '13', '1'], new Date(2023, 0, 1)],
  [['soon', '5', '8'], new Date(2026, 4, 7)],
])('the URL parameters %j show %s', ([year = '', month = '', day = ''], from) => {
  vi.useFakeTimers({ now: new Date(2026, 4, 7, 10, 20) });
  const interval = getDayInterval({ year, month, day });
  expect(interval.from).toEqual(from);
  expect(interval.to).toEqual(new Date(from.getFullYear(), from.getMonth(), from.getDate(), 23, 59, 59, 999));
});

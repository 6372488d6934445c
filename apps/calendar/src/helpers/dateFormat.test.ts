/*
 * Checks the Russian day labels against a clock frozen on 30 December 2026, so that today,
 * tomorrow and the change of year fall on consecutive days.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatMonthDate, formatWeekday } from './dateFormat';

// A Wednesday.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 30, 10, 20) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  [new Date(2026, 11, 30, 23, 59), 'сегодня', '30 декабря'],
  [new Date(2026, 11, 31, 23, 59), 'завтра', '31 декабря'],
  [new Date(2027, 0, 1), 'пятница', '1 января 2027'],
])('%s', (date, weekday, monthDate) => {
  expect(formatWeekday(date)).toBe(weekday);
  expect(formatMonthDate(date)).toBe(monthDate);
});

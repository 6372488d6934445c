/*
 * Checks the package's helpers through its index. Pure functions share one table of actual and
 * expected values, while helpers that depend on the clock or on `window` have tests of their own
 * with fake timers or a stubbed global. `afterEach` undoes both, so these tests don't affect each
 * other through them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import * as util from './index';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Monday, 4 March 2024, 15:00 local time; `Date` counts months from 0. The Sunday in the table is
 * 10 March at 15:00, so its week starts six days earlier and the time of day is kept.
 */
const monday = new Date(2024, 2, 4, 15);

// The calls in the table run while the tests are being collected, before any hook or test, so they
// can't rely on fake timers or stubs.
it.each<[string, unknown, unknown]>([
  ['classNames', util.classNames('a', { b: 1, c: 0 }, null, '', 0, ['x', '', 'y']), 'a b 0 2'],
  ['isNumeric of hexadecimal', util.isNumeric('0x1F'), true],
  ['isNumeric of a length', util.isNumeric('12px'), false],
  ['isNumeric of a list', util.isNumeric([1]), false],
  ['omitFromArray', util.omitFromArray([1, 2, 1], 1), [2, 1]],
  ['difference', util.difference([1, 1, 2, 3], [2]), [1, 1, 3]],
  ['chunkArray', util.chunkArray([1, 2, 3], 2), [[1, 2], [3]]],
  ['getLastDayOfMonth of a leap February', util.getLastDayOfMonth(2024, 2), 29],
  ['getLastDayOfMonth of August', util.getLastDayOfMonth(2024, 8), 31],
  ['getLastDayOfMonth of September', util.getLastDayOfMonth(2024, 9), 30],
  ['getLastDayOfMonth of month 0', util.getLastDayOfMonth(2024, 0), 31],
  ['getLastDayOfMonth of month 13', util.getLastDayOfMonth(2024, 13), 30],
  ['getStartOfWeek of a Sunday', util.getStartOfWeek(new Date(2024, 2, 10, 15)), monday],
  ['getStartOfWeek of a Monday', util.getStartOfWeek(monday), monday],
  ['formatDuration of a negative duration', util.formatDuration(-65), '1:05'],
  ['formatDuration of an hour', util.formatDuration(3600), '1:00:00'],
  ['formatDuration with forced hours', util.formatDuration(5, true), '0:00:05'],
  ['formatNumber', util.formatNumber(-1234567.25), '-1 234 567,25'],
  ['formatNumber of three digits', util.formatNumber(-123), '-123'],
  [
    'stringify',
    util.stringify({ 'a b': 'c&d', e: [1, 2], f: null, g: undefined }),
    'a%20b=c%26d&e[]=1&e[]=2&f=',
  ],
  ['stringify without null', util.stringify({ f: null, g: 'ж' }, { skipNull: true, encode: false }), 'g=ж'],
  ['stringify of a number', util.stringify(5), ''],
  ['parse', util.querystring.parse('a%20b=c%26d&e[]=1&e[]=2'), { 'a b': 'c&d', e: ['1', '2'] }],
  ['getRandomString', util.getRandomString(0), ''],
  ['getOffsetRect of no element', util.getOffsetRect(null), { top: 0, left: 0, width: 0, height: 0 }],
  ['isEqual', util.isEqual({ a: [1, { b: 2 }] }, { a: [1, { b: 3 }] }), false],
])('%s', (_name, actual, expected) => {
  // `toEqual` compares by content, which the lists, objects and dates in the table need.
  expect(actual).toEqual(expected);
});

it('returns the list itself when there is nothing to omit', () => {
  const list = [1, 2];
  expect(util.omitFromArray(list, 3)).toBe(list);
});

it('recognizes yesterday and tomorrow', () => {
  // Both matching dates are 35 hours away from this noon, so the test fails if days are counted as
  // 24 hours instead of calendar days.
  vi.useFakeTimers({ now: new Date(2024, 5, 15, 12) });
  expect(util.isDateYesterday(new Date(2024, 5, 14, 1))).toBe(true);
  expect(util.isDateTomorrow(new Date(2024, 5, 16, 23))).toBe(true);
  expect(util.isDateTomorrow(new Date(2024, 5, 15, 23))).toBe(false);
});

describe('storage', () => {
  it('stays in memory permanently if the web view rejects a write', () => {
    const refusing = {
      setItem: () => {
        throw new Error('quota');
      },
    };
    // The stub has to be in place before the first use of `sessionStorage`, because the choice of
    // storage is made then and kept.
    vi.stubGlobal('window', { sessionStorage: refusing });
    util.sessionStorage.setItem('list-a', '1');
    util.sessionStorage.setItem('other', '2');
    expect(util.sessionStorage.getItem('list-a')).toBe('1');
    expect(util.sessionStorage.getPrefixedKeys('list-')).toEqual(['list-a']);
    expect(util.sessionStorage.length()).toBe(2);
    // A new storage on each call would lose the values written before.
    expect(util.getSessionStorage()).toBe(util.getSessionStorage());
  });
});

it('debounces to the last call', () => {
  vi.useFakeTimers();
  const search = vi.fn();
  const debounced = util.debounce(search, 100);
  debounced('a');
  vi.advanceTimersByTime(99);
  // Restarts the wait at 99 ms. The next 99 ms bring the total to 198, but only 1 ms more
  // completes 100 ms since this call.
  debounced('ab');
  vi.advanceTimersByTime(99);
  expect(search).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(search.mock.calls).toEqual([['ab']]);
});

it('throttles to the first and the last call', () => {
  vi.useFakeTimers();
  const draw = vi.fn();
  const throttled = util.throttle(draw, 100);
  // Step 1 runs at once, 2 is stored and then replaced by 3, which runs after 100 ms.
  for (const step of [1, 2, 3]) {
    throttled(step);
  }
  vi.advanceTimersByTime(1000);
  expect(draw.mock.calls).toEqual([[1], [3]]);
});

/*
 * Checks that a calendar page has 42 days, starts on a Monday and keeps the time of day of its
 * date. Days are compared as short strings in local time.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { generateWeeks } from './dateUtils';

afterEach(() => vi.unstubAllEnvs());

const format = (date: Date) =>
  `${date.getDate()}.${date.getMonth() + 1} ${date.getHours()}:${date.getMinutes()}`;

it.each([
  ['begins with a Monday', new Date(2021, 1, 28, 9, 5), '1.2 9:5', '14.3 9:5'],
  ['begins with a Sunday', new Date(2022, 4, 31, 23, 59), '25.4 23:59', '5.6 23:59'],
  ['ends the year', new Date(2022, 11, 31), '28.11 0:0', '8.1 0:0'],
])('a month that %s', (_, month, first, last) => {
  const days = generateWeeks(month).flat();
  expect(days).toHaveLength(42);
  expect([days[0]!, days[41]!].map(format)).toEqual([first, last]);
});

it('shifts the time only on the day on which a clock change skips it', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  const days = generateWeeks(new Date(2022, 2, 5, 2, 30)).flat();
  // The page starts on 28 February, so index 26 is 26 March. On the 27th, Berlin skips from 2:00
  // to 3:00.
  expect(days.slice(26, 29).map(format)).toEqual(['26.3 2:30', '27.3 3:30', '28.3 2:30']);
});

/*
 * Checks the wording of reminder intervals and the merging of custom intervals into the standard
 * list.
 */
import { expect, test } from 'vitest';
import { defaultIntervalOptions, getNewOptions, getOptionText } from './reminderOptions';

const hours = (count: number) => count * 3600;

// The smaller unit appears whenever something is left over, even if it rounds down to 0: 170 hours
// are a week and 2 hours, hence "0 дней".
test.each([
  [30, 'за 0 мин.'],
  [60, 'за 1 мин.'],
  [hours(1), 'за 1 час'],
  [3660, 'за 1 час 1 мин.'],
  [999 * 60, 'за 16 часов 39 мин.'],
  [hours(22), 'за 22 часа'],
  [hours(25), 'за 1 день 1 час'],
  [hours(48) + 60, 'за 2 дня 0 часов'],
  [hours(170), 'за 1 неделю 0 дней'],
  [hours(15 * 24), 'за 2 недели 1 день'],
  [hours(999 * 168), 'за 999 недель'],
])('%d seconds: %s', (seconds, text) => {
  expect(getOptionText(seconds)).toBe(text);
});

test('a custom interval is added to the standard ones once, in order', () => {
  const options = getNewOptions([{ interval: 5400 }, { interval: 900 }, { interval: 5400 }]);
  expect(options.filter(({ value }) => value !== '5400')).toEqual(defaultIntervalOptions);
  // Index 4 follows 0, 900, 1800 and 3600 seconds.
  expect(options[4]).toEqual({ text: 'за 1 час 30 мин.', value: '5400' });
});

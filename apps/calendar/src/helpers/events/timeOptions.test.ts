/*
 * Checks the time lists for an event's start and end, mostly through an outline of each: its
 * first, last and selected texts and its length.
 */
import { expect, test } from 'vitest';
import { getDateFromOptions, getDateToOptions, type TimeOption } from './timeOptions';

const at = (day: number, hours: number, minutes = 0) => new Date(2026, 4, day, hours, minutes);
/** First, last and selected texts, and how many there are. */
const outline = (options: TimeOption[]) => [
  options[0]?.text,
  options.at(-1)?.text,
  options.filter(({ selected }) => selected).map(({ text }) => text),
  options.length,
];

// The list begins at midnight plus the minutes of the start, so with 45 minutes its 48th time,
// 00:15, belongs to the next day.
test.each([
  [at(7, 10, 17), ['00:17', '23:47', ['10:17'], 48]],
  [at(7, 10, 45), ['00:45', '00:15', ['10:45'], 48]],
])('options for the start keep the minutes of %s', (from, expected) => {
  expect(outline(getDateFromOptions(from))).toEqual(expected);
});

test('options for an end within 24 hours show the duration', () => {
  const options = getDateToOptions({ from: at(7, 10), to: at(7, 11) });
  expect(outline(options)).toEqual(['10:00 (0 мин.)', 'Больше 24 ч.', ['11:00 (1 ч.)'], 49]);
  expect([1, 3, 47].map((index) => options[index]?.text)).toEqual([
    '10:30 (30 мин.)',
    '11:30 (1.5 ч.)',
    '8 мая 09:30 (23.5 ч.)',
  ]);
  expect(options[48]).toEqual({ text: 'Больше 24 ч.', value: at(8, 10), selected: false });
});

// Times stop at the end of the day: from 00:45 in half-hour steps, 23:45 is the 47th.
test.each([
  [at(7, 10), at(9, 11), ['00:00', '23:30', ['11:00'], 48]],
  [at(7, 10, 45), at(9, 10, 45), ['00:45', '23:45', ['10:45'], 47]],
])('options for the end of a long event, from %s to %s, are times of its last day', (from, to, expected) => {
  expect(outline(getDateToOptions({ from, to }))).toEqual(expected);
});

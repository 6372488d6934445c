import { expect, test } from 'vitest';
import { cutText, getIntersectingTitles } from './intersectingTitles';

test.each([
  ['Встреча', 7, 'Встреча'],
  ['Встреча с командой', 9, 'Встреча с...'],
  ['Встреча с командой', 11, 'Встреча с...'],
  ['Встреча с командой', 13, 'Встреча с ком...'],
  ['Встреча с командой', 7, 'Встреча...'],
  ['Встреча', 2, 'Вс...'],
])('"%s", cut to %i, is "%s"', (text, length, expected) => {
  expect(cutText(text, length)).toBe(expected);
});

const long = 'а'.repeat(50);
test.each([
  ['a long title leaves a third', long, 'б'.repeat(20), 27, 13],
  ['a short title leaves the rest', 'а'.repeat(10), 'б'.repeat(35), 10, 30],
  ['a short calendar leaves the rest', long, 'б'.repeat(5), 35, 5],
  ['no calendar leaves everything', long, undefined, 40, 0],
])('%s', (_, event, calendar, eventLength, calendarLength) => {
  const { eventTitleText, calendarTitleText } = getIntersectingTitles(event, calendar);
  const letters = [eventTitleText, calendarTitleText].map((text) => text.replace('...', '').length);
  expect(letters).toEqual([eventLength, calendarLength]);
});

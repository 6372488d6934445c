/*
 * Checks the shortening of a single text and the division of 40 characters between an event title
 * and a calendar title.
 */
import { expect, test } from 'vitest';
import { cutText, getIntersectingTitles } from './intersectingTitles';

// At 11, the head ends in a single letter of the third word, so that word is dropped. At 13 it has
// three letters and stays.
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

/**
 * The calendar's share is round(40 / 3) = 13, which leaves 27. An event title of 10 leaves 30.
 */
const long = 'а'.repeat(50);
test.each([
  ['a long event title leaves a third to the calendar title', long, 'б'.repeat(20), 27, 13],
  ['a short event title leaves the rest to the calendar title', 'а'.repeat(10), 'б'.repeat(35), 10, 30],
  ['a short calendar title leaves the rest to the event title', long, 'б'.repeat(5), 35, 5],
  ['without a calendar title, the event title gets all the space', long, undefined, 40, 0],
])('%s', (_, event, calendar, eventLength, calendarLength) => {
  const { eventTitleText, calendarTitleText } = getIntersectingTitles(event, calendar);
  const letters = [eventTitleText, calendarTitleText].map((text) => text.replace('...', '').length);
  expect(letters).toEqual([eventLength, calendarLength]);
});

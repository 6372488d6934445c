/*
 * Checks which saves cover an event, matching by uid and calendar first and then by start time.
 */
import { expect, it } from 'vitest';
import { at, testEvent } from '../../testing/gridEvent';
import { isUpdating } from './isUpdating';

const update = { uid: 'series', calendarUid: 'work' };

// The event starts at 10:00 and both bounds are inclusive, so `from` 10:01 and `to` 9:59 exclude
// it, but 10:00 doesn't.
it.each([
  ['all occurrences', update, true],
  ['a series with the same uid in another calendar', { ...update, calendarUid: 'home' }, false],
  ['this and the following occurrences', { ...update, from: at('10:00') }, true],
  ['later occurrences', { ...update, from: at('10:01') }, false],
  ['only this occurrence', { ...update, from: at('10:00'), to: at('10:00') }, true],
  ['earlier occurrences', { ...update, to: at('9:59') }, false],
])('detects whether a save of %s includes the event', (_, entry, expected) => {
  expect(isUpdating(testEvent('series', '10:00-11:00'), [entry])).toBe(expected);
});

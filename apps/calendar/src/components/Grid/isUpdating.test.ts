import { expect, it } from 'vitest';
import { at, testEvent } from '../../testing/gridEvent';
import { isUpdating } from './isUpdating';

const update = { uid: 'series', calendarUid: 'work' };

it.each([
  ['every occurrence', update, true],
  ['another calendar', { ...update, calendarUid: 'home' }, false],
  ['this and the following', { ...update, from: at('10:00') }, true],
  ['later ones', { ...update, from: at('10:01') }, false],
  ['this one alone', { ...update, from: at('10:00'), to: at('10:00') }, true],
  ['earlier ones', { ...update, to: at('9:59') }, false],
])('detects whether a save of %s includes the event', (_, entry, expected) => {
  expect(isUpdating(testEvent('series', '10:00-11:00'), [entry])).toBe(expected);
});

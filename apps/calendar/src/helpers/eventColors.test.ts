/*
 * Checks the colours of an event's fill, border and text. They derive from the calendar colour,
 * with a default when it is missing, and then vary with the theme, the user's response and whether
 * the event is past, dragged or open in the form.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { Appearance } from '../utils/appearance';
import { darkenColor, getEventBG, getEventBorderColor, getTextColor } from './eventColors';

const { ACCEPTED, DECLINED, TENTATIVE } = AttendeeStatus;
const { DARK } = Appearance;

// For #9EDBFF the lightness falls from about 0.81 to 0.24, giving #004d7a. White ends at 0.43, or
// 110 per channel (6e), while pure red starts at 0.5 and is clamped to black.
test.each([
  ['#9EDBFF', '#004d7a'],
  [null, '#004d7a'],
  ['no colour', '#004d7a'],
  ['#9EDBFFFF', '#004d7a'],
  ['#fff', '#6e6e6e'],
  ['#FF0000', '#000000'],
  ['rgb(158, 219, 255)', '#004d7a'],
])('darkens %s to %s', (color, expected) => {
  expect(darkenColor(color)).toBe(expected);
});

test.each([
  ['accepted', {}, 'rgba(158, 219, 255, 0.9)'],
  ['accepted, dark', { appearance: DARK }, 'rgba(0, 77, 122, 0.9)'],
  ['past', { isPassed: true }, 'rgba(158, 219, 255, 0.4)'],
  ['dragged', { isDragging: true }, 'rgba(158, 219, 255, 0.4)'],
  ['edited, even if past', { isActive: true, isEdit: true, isPassed: true }, 'rgba(158, 219, 255, 0.9)'],
  ['being created', { isActive: true, isPassed: true, calendarColor: '#FF0000' }, '#FF0000'],
  ['being created, dark', { isActive: true, appearance: DARK }, '#004d7a'],
  ['declined', { eventStatus: DECLINED }, 'transparent'],
])('fill when %s', (_, options, expected) => {
  expect(getEventBG(options)).toBe(expected);
});

test('a "maybe" is striped in its colour, past or not', () => {
  const options = { calendarColor: '#FF0000', eventStatus: TENTATIVE };
  expect(getEventBG(options)).toContain('rgba(255, 0, 0, 0.4) 4px');
  // Stripes use the faded opacity for upcoming events too, so being past changes nothing.
  expect(getEventBG({ ...options, isPassed: true })).toBe(getEventBG(options));
  expect(getEventBorderColor(options)).toBe('#FF0000');
  expect(getEventBorderColor({ ...options, isActive: true })).toBe('initial');
});

test('text has the darkened colour in the light theme, the calendar colour in the dark one, none when declined', () => {
  expect(getTextColor({ eventStatus: ACCEPTED })).toBe('#004d7a');
  expect(getTextColor({ calendarColor: '#FF0000', appearance: DARK })).toBe('#FF0000');
  expect(getTextColor({ eventStatus: DECLINED })).toBeUndefined();
});

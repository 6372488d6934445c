/*
 * Checks how an address splits into login and domain, and where the caret lands after an edit.
 */
import { expect, it } from 'vitest';
import { getChangeEnd, parseEmail } from './address';

it.each([
  ['anna@example.com', 'anna', '@example.com'],
  ['@example.com', '', '@example.com'],
  ['anna', 'anna', ''],
  ['anna@', 'anna', ''],
  ['anna@example@com', 'anna', ''],
  ['', '', ''],
])('%s: login "%s", domain "%s"', (text, login, domain) => {
  expect(parseEmail(text)).toEqual({ login, domain });
});

// From "an@na" to "anna" the common ending "na" is dropped, which leaves 2.
it.each([
  ['anna@', 'anna', 4],
  ['an@na', 'anna', 2],
  ['@', '', 0],
  ['anna@example.com', 'ax', 2],
])('after a change from %s to %s the caret is at %d', (before, after, caret) => {
  expect(getChangeEnd(before, after)).toBe(caret);
});

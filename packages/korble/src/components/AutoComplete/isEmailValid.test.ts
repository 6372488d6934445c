/*
 * Checks the limits of the pattern: top-level domains of 1 and 11 characters fail, as does missing
 * text.
 */
import { expect, test } from 'vitest';
import { isEmailValid } from './isEmailValid';

test.each([
  ['anna@mail.example', true],
  ['a@b.cc', true],
  ['a@b.c', false],
  ['a@b.abcdefghijk', false],
  ['anna smith@mail.example', false],
  ['@mail.example', false],
  ['', false],
  [undefined, false],
])('%s: %s', (text, expected) => {
  expect(isEmailValid(text)).toBe(expected);
});

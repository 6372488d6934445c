/*
 * Checks with tables of cases how a number finds its countries, how its code is swapped and where
 * a caret belongs after a given count of digits.
 */
import { expect, it } from 'vitest';
import { type Country, findCountryByPhone, getIndexAfterDigits, replaceCode } from './countries';

/**
 * The codes of `b` and `c` differ only in the "+", so both match a number that starts with 7.
 */
const [a, b, c] = ['+1', '7', '+7'].map(
  (code, index): Country => ({ value: 'abc'.charAt(index), name: code, code }),
) as [Country, Country, Country];

it.each([
  ['712', undefined, 'bc'],
  ['712', c, 'cb'],
  // The caller may create new country objects on every render.
  ['712', { ...c }, 'cb'],
  ['15', c, 'a'],
  ['9', b, ''],
  ['', b, ''],
])('finds the countries of number %s, preferred %o: %s', (digits, preferred, expected) => {
  const found = findCountryByPhone(digits, [a, b, c], preferred);
  expect(found.map(({ value }) => value).join('')).toBe(expected);
});

it.each([
  ['712', b, c, '712'],
  ['712', b, a, '112'],
  ['9', b, a, '9'],
  ['', b, a, '1'],
])('replaces the code of number %s from %o to %o: %s', (digits, from, to, expected) => {
  expect(replaceCode(digits, from, to)).toBe(expected);
});

// In `+7 (12) 3` the third digit is at index 5, so the caret goes to 6.
it.each([
  ['+712', 0, 1],
  ['+712', 2, 3],
  ['+7 (12) 3', 3, 6],
  ['+7', 5, 2],
])('in %s %d digits end at %d', (text, count, place) => {
  expect(getIndexAfterDigits(text, count)).toBe(place);
});

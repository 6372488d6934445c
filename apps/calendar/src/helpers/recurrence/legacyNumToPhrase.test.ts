/*
 * Checks the spelled ordinals where the wording changes: teens, round tens and hundreds, compounds
 * in both genders, and 1000, the first integer above the range, which stays in digits.
 */
import { expect, test } from 'vitest';
import { legacyNumToPhrase } from './legacyNumToPhrase';

test.each([
  [1, 'm', 'первый'],
  [2, 'f', 'вторую'],
  [10, 'f', 'десятую'],
  [11, 'm', 'одиннадцатый'],
  [21, 'f', 'двадцать первую'],
  [40, 'm', 'сороковой'],
  [100, 'f', 'сотую'],
  [101, 'm', 'сто первый'],
  [110, 'm', 'сто десятый'],
  [115, 'm', 'сто пятнадцатый'],
  [120, 'm', 'сто двадцатый'],
  [305, 'm', 'триста пятый'],
  [999, 'f', 'девятьсот девяносто девятую'],
  [1000, 'm', '1000'],
] as const)('%i (%s): %s', (num, gender, expected) => {
  expect(legacyNumToPhrase(num, gender)).toBe(expected);
});

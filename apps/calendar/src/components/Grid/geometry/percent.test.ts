/*
 * Checks rounding to two decimals: the exact tie 0.125 goes up, while 1.005 goes down.
 */
import Fraction from 'fraction.js';
import { expect, it } from 'vitest';
import { fixed, floatToPercent, percentToString } from './percent';

it('rounds to two decimals', () => {
  expect([100 / 3, 12.5, 0.125, 1.005].map((value) => fixed(value))).toEqual([33.33, 12.5, 0.13, 1]);
  // 37 / 1440 is about 0.025694, so 2.5694 is rounded before the sign is added.
  expect(percentToString(floatToPercent(new Fraction(37, 1440)))).toBe('2.57%');
});

/*
 * Decodes short texts that can be checked by hand: in "BA", B is 3, which gives latitude -2, and A
 * is 2, which gives longitude 1, both in millionths.
 */
import { expect, test } from 'vitest';
import { decodePolylineToCoords } from './decodePolylineToCoords';

test.each([
  ['', []],
  ['BA', [[0.000001, -0.000002]]],
  [
    'BACC',
    [
      [0.000001, -0.000002],
      [0.000003, 0],
    ],
  ],
  // Truncated: a missing longitude counts as unchanged.
  ['A', [[0, 0.000001]]],
  [
    '_vuiiB_o|ufA_jAw`E',
    [
      [37.6, 55.75],
      [37.6031, 55.7512],
    ],
  ],
])('%j decodes to %j', (text, points) => {
  expect(decodePolylineToCoords(text)).toEqual(points);
});

/*
 * Checks the list texts for empty and single lists, a limit equal to the length, and a limit that
 * is exceeded.
 */
import { expect, test } from 'vitest';
import { join } from './join';

test.each([
  [[], undefined, ''],
  [['a'], 0, 'a'],
  [['a', 'b', 'c'], undefined, 'a, b и c'],
  [['a', 'b', 'c'], 3, 'a, b и c'],
  [[1, 2, 3, 4, 5, 6], 4, '1, 2, 3, 4 и еще 2'],
])('join(%j, %j)', (items, limit, expected) => {
  expect(join(items, limit)).toBe(expected);
});

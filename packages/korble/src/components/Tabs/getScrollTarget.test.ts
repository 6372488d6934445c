import { expect, it } from 'vitest';
import { getScrollTarget } from './getScrollTarget';

it.each([
  ['in view with both neighbours', 2, 0, undefined],
  ['its next neighbour partly hidden', 3, 0, 150],
  ['its previous neighbour partly hidden', 2, 101, 50],
  ['the first, at the start', 0, 0, undefined],
  ['the last, at the end', 5, 200, undefined],
  ['the last, out of view', 5, 0, 350],
])('%s', (_, index, scrollLeft, target) => {
  const itemWidths = Array<number>(6).fill(100);
  expect(getScrollTarget(index, { itemWidths, scrollLeft, clientWidth: 400 })).toBe(target);
});

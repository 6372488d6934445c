/*
 * Checks when the row has to scroll and to which position, using six tabs of 100px in a view of
 * 400px.
 */
import { expect, it } from 'vitest';
import { getScrollTarget } from './getScrollTarget';

// Tab 3 starts at 300 and its neighbour ends at 500, beyond 400, so the target is 300 + 50 - 200 =
// 150. The last case expects 350, though the row can scroll only to 200: the function doesn't
// clamp, as the browser does so itself.
it.each([
  ['does not scroll to a tab that is visible with both neighbours', 2, 0, undefined],
  ['scrolls to a tab whose next neighbour is hidden', 3, 0, 150],
  ['scrolls to a tab whose previous neighbour is partly hidden', 2, 101, 50],
  ['does not scroll to the first tab at the start', 0, 0, undefined],
  ['does not scroll to the last tab at the end', 5, 200, undefined],
  ['scrolls to the last tab if it is hidden', 5, 0, 350],
])('%s', (_, index, scrollLeft, target) => {
  const itemWidths = Array<number>(6).fill(100);
  expect(getScrollTarget(index, { itemWidths, scrollLeft, clientWidth: 400 })).toBe(target);
});

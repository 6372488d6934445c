/*
 * Checks that boxes are moved or shortened to fit an area 100 wide and 200 tall, and that scaling
 * leaves their centre in place.
 */
import { expect, test } from 'vitest';
import { expandRect, type PixelRect, restrictRect } from './pixelRect';

const box = (left: number, top: number, width: number, height: number): PixelRect => ({
  left,
  top,
  width,
  height,
  right: left + width,
  bottom: top + height,
  x: left,
  y: top,
});

test.each([
  ['that is already inside', box(10, 20, 30, 40), [10, 20, 30, 40]],
  ['that extends beyond the left and bottom edges', box(-5, 180, 30, 40), [0, 160, 30, 40]],
  ['that is too wide and too tall', box(-5, -5, 300, 300), [0, 0, 100, 200]],
])('restrictRect fits a box %s into its area', (_name, element, [left, top, width, height]) => {
  // Only the edges and the size are restricted; `x` and `y` keep the element's original values.
  expect(restrictRect(element, box(0, 0, 100, 200))).toEqual({
    ...box(left!, top!, width!, height!),
    x: element.x,
    y: element.y,
  });
});

test('expandRect keeps the centre of a box', () => {
  // The width grows by 12 and the height by 6, so the edges move by 6 and 3.
  expect(expandRect(box(100, 100, 120, 60), 1.1)).toEqual(box(94, 97, 132, 66));
});

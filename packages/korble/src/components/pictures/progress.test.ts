/*
 * Checks how the spinner's overlapping arcs add up.
 */
import { expect, it } from 'vitest';
import progress from './progress';

it('fades evenly from its head to its tail', () => {
  let seenThrough = 1;
  const shades = progress.childs!.map(({ attrs }) => {
    seenThrough *= 1 - Number(attrs.fillOpacity);
    return 1 - seenThrough;
  });
  // After n layers the shade is n / 40: 1/40, 20/40, then 40/40.
  expect(shades[0]).toBeCloseTo(0.025, 2);
  expect(shades[19]).toBeCloseTo(0.5, 2);
  expect(shades[39]).toBe(1);
});

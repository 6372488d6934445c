/*
 * Checks on which side of the control the list opens and how high it may be, with one row of
 * measures per case.
 */
import { expect, it } from 'vitest';
import { adjustHeightAndPosition } from './adjustHeightAndPosition';

type Measures = Partial<Parameters<typeof adjustHeightAndPosition>[0]>;

const cases: [string, Measures, object][] = [
  ['below if there is room', { top: 100 }, { top: 41, maxHeight: 690 }],
  ['above if there is only room above', { top: 600 }, { top: -303, height: 300 }],
  ['below when forced', { top: 600, forceBottom: true }, { top: 41, maxHeight: 190 }],
  ['above when forced both ways', { top: 100, forceTop: true, forceBottom: true }, { top: -49, height: 46 }],
  ['below if neither side has enough room', { top: 200, windowHeight: 400 }, { top: 41, maxHeight: 190 }],
  ['below when a short list fits', { top: 600, height: 190 }, { top: 41, maxHeight: 190 }],
  ['at its maximum height', { top: 630, maxHeight: 200, forceBottom: true }, { top: 41, maxHeight: 200 }],
  ['at its minimum height', { top: 690, minHeight: 150, forceBottom: true }, { top: 41, maxHeight: 150 }],
];

it.each(cases)('opens %s', (_, measures, position) => {
  // A row overrides only what matters to it. With `top` 600, 800 - 600 - 10 = 190px remain below
  // and 600 - 10 - 41 = 549px above, so the list of 300px opens above, at -(300 + 3).
  const list = { height: 300, windowHeight: 800, controlHeight: 41, top: 0, ...measures };
  expect(adjustHeightAndPosition(list)).toEqual(position);
});

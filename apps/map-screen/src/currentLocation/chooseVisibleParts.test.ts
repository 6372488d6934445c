/*
 * Pins down the scale formulas and the limits at which `chooseVisibleParts` switches from one set
 * of parts to another. Rows of the table state only what differs from the usual circumstances.
 */
import { expect, test } from 'vitest';
import { chooseVisibleParts } from './chooseVisibleParts';
import { metersPerPixel, pixelValue } from './scale';

test('a pixel shows less ground towards the poles and with every zoom level', () => {
  // At 60° the cosine halves the circumference: 20037508.5 / 2 ** 24 is about 1.1943. A radius of
  // 30 metres then makes a disc 60 / 1.1943 = 50.2 pixels wide.
  expect(metersPerPixel(60, 15)).toBeCloseTo(1.1943, 4);
  expect(2 * pixelValue(60, 30, 15)).toBeCloseTo(50.2, 1);
  expect(2 * pixelValue(55.75, 60, 16)).toBeCloseTo(178.5, 1);
});

const usual = {
  location: [37.6, 55.75] as [number, number],
  heading: 10,
  diameter: 100,
  isDriveModeOn: false,
};

// With a diameter of 24 the disc fails the test `diameter > 24`, so even accuracy 60 gives a dot.
// The heading of 0 proves that only null counts as unknown.
test.each([
  ['an inaccurate position', { accuracy: 50 }, 'disc arrow'],
  ['a fairly accurate position', { accuracy: 49 }, 'disc dot cone'],
  ['an accurate position', { accuracy: 14 }, 'dot cone'],
  ['an inaccurate position with a disc no larger than the dot', { accuracy: 60, diameter: 24 }, 'dot cone'],
  ['a heading of 0°', { accuracy: 14, heading: 0 }, 'dot cone'],
  ['an inaccurate position without a heading', { accuracy: 60, heading: null }, 'disc'],
  ['an accurate position without a heading', { accuracy: 5, heading: null }, 'dot'],
  ['only a heading', { accuracy: 0, diameter: 0, location: [0, 0] as [number, number] }, 'cone'],
  ['drive mode', { accuracy: 60, isDriveModeOn: true }, 'drive'],
])('shows the right parts of the marker: %s', (_name, circumstances, shown) => {
  const visibleParts = chooseVisibleParts({ ...usual, ...circumstances });
  const parts = Object.entries(visibleParts).flatMap(([part, isShown]) => (isShown ? [part] : []));
  expect(parts.join(' ')).toBe(shown);
});

/*
 * Checks the ground scale of the map and which parts of the marker `chooseLook` shows. Each row of
 * the table replaces some of the usual circumstances and names the parts expected, separated by
 * spaces.
 */
import { expect, test } from 'vitest';
import { chooseLook } from './chooseLook';
import { metersPerPixel, pixelValue } from './scale';

test('a pixel shows less ground towards the poles and with every zoom level', () => {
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

// Accuracy and diameter are independent inputs here: 50 and 49 test the limit between arrow and
// dot while the disc stays 100 pixels wide.
test.each([
  ['vague', { accuracy: 50 }, 'disc arrow'],
  ['fair', { accuracy: 49 }, 'disc dot cone'],
  ['exact', { accuracy: 14 }, 'dot cone'],
  ['vague, but seen from afar', { accuracy: 60, diameter: 24 }, 'dot cone'],
  ['towards the north', { accuracy: 14, heading: 0 }, 'dot cone'],
  ['vague, without a heading', { accuracy: 60, heading: null }, 'disc'],
  ['exact, without a heading', { accuracy: 5, heading: null }, 'dot'],
  ['no position', { accuracy: 0, diameter: 0, location: [0, 0] as [number, number] }, 'cone'],
  ['driving', { accuracy: 60, isDriveModeOn: true }, 'drive'],
])('shows the right parts of the marker: %s', (_name, circumstances, shown) => {
  const look = chooseLook({ ...usual, ...circumstances });
  // Parts are listed in the order of the look's keys, so reordering those keys breaks the expected
  // strings.
  const parts = Object.entries(look).flatMap(([part, isShown]) => (isShown ? [part] : []));
  expect(parts.join(' ')).toBe(shown);
});

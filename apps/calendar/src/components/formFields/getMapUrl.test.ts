/*
 * Checks the link for each platform, with a web search for other platforms. The rows vary the
 * letter case, and include 0, 0, which is a real place and not a missing coordinate.
 */
import { expect, test } from 'vitest';
import { getMapUrl } from './getMapUrl';

test.each([
  { latitude: 55.75, longitude: 37.62, platform: 'Android', url: 'geo:0,0?q=55.75%2C37.62' },
  { latitude: 55.75, longitude: 37.62, platform: 'ios', url: 'maps://?q=55.75%2C37.62' },
  { latitude: 55.75, longitude: 37.62, platform: 'web', url: '/maps/search/?api=1&query=55.75%2C37.62' },
  { latitude: 0, longitude: 0, platform: 'android', url: 'geo:0,0?q=0%2C0' },
  { latitude: 55.75, longitude: null, platform: 'android', url: undefined },
])('returns the map URL of $latitude, $longitude on $platform', ({ latitude, longitude, platform, url }) => {
  expect(getMapUrl(latitude, longitude, platform)).toBe(url);
});

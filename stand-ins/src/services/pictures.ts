/*
 * Draws the images that the calendar requests, mostly as SVG tiles with a short text on a coloured
 * square. Colours are computed from the text by hueOf, so nothing is stored and the same input
 * looks the same on each request. Avatars are offered at two addresses with different parameters
 * and checks, which both end in avatar. Public calendar icons come from a ready table instead.
 */
import { publicCalendarIcons } from '../calendar';
import { escapeHtml, json, jsonError, type RouteResponse, svg } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';

/**
 * A rolling hash that starts at 7 and stays between 0 and 359 for use as a CSS hue. "a" gives (7 *
 * 31 + 97) % 360 = 314, and "ab" continues with (314 * 31 + 98) % 360 = 112.
 */
export const hueOf = (text: string): number =>
  [...text].reduce((hue, letter) => (hue * 31 + letter.charCodeAt(0)) % 360, 7);

/** A coloured square with a short text in its middle. */
export const tile = (text: string, hue: number): RouteResponse =>
  svg(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><path fill="hsl(${hue} 45% 55%)" d="M0 0h64v64H0z"/>
<text x="32" y="41" fill="#fff" font-family="sans-serif" font-size="26" text-anchor="middle">${escapeHtml(text)}</text></svg>`);

/** Returns a person's picture. The last person in the address book never has one, to cover that case. */
function avatar({ backend: { people } }: World, email: string | null): RouteResponse {
  if (!email) return jsonError(400, 'the e-mail is missing');
  if (email === people.at(-1)?.email) return jsonError(404, 'no picture');
  // An unknown address stands in for the name, so it still gets a tile, with its first letter.
  const name = people.find((person) => person.email === email)?.name || email;
  // Takes at most two words: "Anna Maria Smith" becomes "AM".
  const initials = name.split(' ', 2).map((word) => word.charAt(0));
  return tile(initials.join('').toUpperCase(), hueOf(email));
}

export const pictures: Route[] = [
  {
    server: 'avatars',
    method: 'GET',
    path: '/avatars/pic',
    respond({ url: { searchParams } }, world) {
      const sizes = [searchParams.get('width'), searchParams.get('height')];
      // Sizes need their unit: "64px" passes, while "64" or a missing value doesn't. They are only
      // validated, since an SVG scales to any size.
      if (!sizes.every((size) => /^\d+px$/.test(size ?? ''))) return jsonError(400, 'a size is missing');
      return avatar(world, searchParams.get('email'));
    },
  },
  {
    server: 'avatars',
    method: 'GET',
    path: '/konvo-avatar/api/v65/files/avatar/get',
    respond({ url: { searchParams } }, world) {
      if (!world.tokens.isValid(searchParams.get('plovrek'))) return jsonError(401, 'no session');
      // Here the size is a bare number from a fixed list, and the person is given by targetSn.
      if (!['64', '128', '256', '1024'].includes(searchParams.get('size') ?? ''))
        return jsonError(400, 'no such size');
      return avatar(world, searchParams.get('targetSn'));
    },
  },
  {
    server: 'static',
    method: 'GET',
    path: /^\/static-host\/.*?([^/]+\.svg)$/,
    // The pattern captures the last segment of the path, so the folders before it don't matter.
    respond(_exchange, _world, [name = '']) {
      const icon = publicCalendarIcons[name];
      return icon ? svg(icon) : jsonError(404, 'no such icon');
    },
  },
  {
    server: 'static',
    method: 'GET',
    path: '/favicon.ico',
    // Shows today's day of the month, computed on each request.
    respond: () => tile(String(new Date().getDate()), 210),
  },
  {
    server: 'static',
    method: 'GET',
    path: /^\/static\/icons\/(\d+)\/manifest\.json$/,
    // The day from the address is repeated in the icon's address, which the next route answers
    // with a tile of the same day.
    respond: (_exchange, _world, [day = '']) =>
      json({
        name: 'Календарь Quillon',
        display: 'standalone',
        start_url: '/',
        icons: [{ src: `/static/icons/${day}/android-icon-192x192.png`, sizes: '192x192' }],
      }),
  },
  {
    server: 'static',
    method: 'GET',
    path: /^\/static\/icons\/(\d+)\/[\w-]+\.png$/,
    respond: (_exchange, _world, [day = '']) => tile(day, 210),
  },
  {
    server: 'static',
    method: 'GET',
    path: /^\/static\/flags\/(\w+)\.png$/,
    respond: (_exchange, _world, [country = '']) => tile(country, hueOf(country)),
  },
];

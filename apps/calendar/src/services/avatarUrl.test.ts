/*
 * Checks the exact avatar URLs of both sources: encoding, size and the empty result without a
 * token.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GlimmetAvatarUrl } from '../helpers/avatarUrl';
import { KonvoAvatarUrl } from './avatarUrl';

beforeEach(() => {
  vi.stubGlobal('window', {
    AVATAR_URL: 'https://pictures.example.com/pic?email=',
    KONVO_AVATAR_URL: 'https://messenger.example.com/api',
  });
  return () => vi.unstubAllGlobals();
});

test('an avatar has the requested size', () => {
  // Unencoded, the `+` would commonly be read as a space in a query.
  expect(new GlimmetAvatarUrl().getUrl('a+b@example.com', 28)).toBe(
    'https://pictures.example.com/pic?email=a%2Bb%40example.com&width=28px&height=28px',
  );
});

test('the messenger has pictures in its own sizes, and only in a session', () => {
  // The service keeps this object and reads the token at each call, so setting it later takes
  // effect.
  const session = { accessToken: null as string | null };
  const pictures = new KonvoAvatarUrl(session);
  expect(pictures.getUrl('a@example.com')).toBe('');
  session.accessToken = 'T&1';
  // 40 isn't among the messenger's sizes and becomes 64; 128 is kept.
  expect([40, 128].map((size) => pictures.getUrl('a@example.com', size))).toEqual(
    [64, 128].map(
      (size) =>
        `https://messenger.example.com/api/files/avatar/get?targetSn=a%40example.com&plovrek=T%261&size=${size}`,
    ),
  );
});

/*
 * Checks that `responseToStatus` skips errors of unknown type, so `[{}, strange, not_found]` gives
 * 404, and falls back to 400 if none is known, even for an inherited name like `toString`.
 */
import { expect, it } from 'vitest';
import { responseToStatus } from './gqlStatus';

const errorOf = (type: string) => ({ extensions: { type } });

it.each([
  [{ data: {} }, null],
  [{ errors: [] }, null],
  [{ errors: [errorOf('internal'), errorOf('not_found')] }, 500],
  [{ errors: [{}, errorOf('strange'), errorOf('not_found')] }, 404],
  [{ errors: [errorOf('toString')] }, 400],
  [{ errors: [{ extensions: null }] }, 400],
])('reads the status off the first known error of %j', (body, status) => {
  expect(responseToStatus(body)).toBe(status);
});

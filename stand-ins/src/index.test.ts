import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { type StandIns, startStandIns } from './index';

let server: StandIns;
beforeAll(async () => {
  server = await startStandIns({ mode: 'built' });
});
afterAll(() => server.close());
beforeEach(() => steer('reset', {}));

const userQuery = JSON.stringify({ operationName: 'Me', query: 'query Me { user { email } }' });

/**
 * Resolves for error statuses too, which the test of invalid requests needs to read the reason.
 */
const steer = (action: string, body: unknown) =>
  fetch(`${server.origin}/__stand-ins/${action}`, { method: 'POST', body: JSON.stringify(body) });

/** Signs in and returns the session's cookies. */
async function signIn(): Promise<Map<string, string>> {
  // Without `manual`, `fetch` would follow a redirect and return the headers of the last response
  // instead of those that set the cookies.
  const { headers } = await fetch(`${server.origin}/account/login`, { method: 'POST', redirect: 'manual' });
  return new Map(
    headers.getSetCookie().map((cookie) => cookie.split(';', 1)[0]!.split('=') as [string, string]),
  );
}

/**
 * By default the header repeats the CSRF cookie, as the calendar expects. Passing `token` makes
 * the two differ; if the cookie is absent, the header is empty.
 */
async function queryUser(cookies: Map<string, string>, token = cookies.get('calendarapi_csrf') ?? '') {
  const response = await fetch(`${server.origin}/graphql`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      'x-csrf-token': token,
      cookie: [...cookies].map((pair) => pair.join('=')).join('; '),
    },
    body: userQuery,
  });
  return response.json();
}

const user = { data: { user: { email: expect.stringContaining('@') } } };
const failing = (message: string) => ({ errors: [{ message }] });

test('the calendar only accepts complete sessions, and reports what is missing', async () => {
  const cookies = await signIn();
  expect(await queryUser(cookies)).toEqual(user);
  expect(await queryUser(cookies, 'guessed')).toEqual(failing('csrf'));
  // Copies the session without one cookie, so each error below can be traced to a single gap.
  const without = (name: string) => new Map([...cookies].filter(([cookie]) => cookie !== name));
  expect(await queryUser(without('calendarapi_csrf'))).toEqual(failing('csrf'));
  expect(await queryUser(without('calendar_session'))).toEqual(failing('no_sdc'));
  expect(await queryUser(without('portal_login'))).toEqual(failing('no_auth'));
});

test('overridden responses are sent in order and as often as requested, followed by the real one', async () => {
  const cookies = await signIn();
  await steer('answer', {
    operation: 'Me',
    times: 2,
    errors: [{ message: 'partial' }],
    data: { user: null },
  });
  // Matches by path instead of operation, yet waits its turn behind the two partial answers.
  await steer('answer', { path: '/graphql', drop: true });
  // With only a delay, the real response is sent, just later.
  await steer('answer', { operation: 'Me', delay: 150 });
  const partial = { data: { user: null }, ...failing('partial') };
  // The awaits run one after the other, so the two requests use up `times: 2` before the next
  // override applies.
  expect([await queryUser(cookies), await queryUser(cookies)]).toEqual([partial, partial]);
  // `fetch` itself succeeds and reading the body fails, so the connection breaks after the
  // headers.
  await expect(queryUser(cookies)).rejects.toThrow('terminated');
  const start = performance.now();
  expect(await queryUser(cookies)).toEqual(user);
  // Slightly below the delay of 150 ms, to allow for timer rounding.
  expect(performance.now() - start).toBeGreaterThan(140);

  const log = await (await fetch(`${server.origin}/__stand-ins/log`)).json();
  // Overridden and dropped requests are logged like real ones: one sign-in and four queries. The
  // steering requests don't appear.
  expect(log.map(({ server, operation }: Record<string, string>) => [server, operation])).toEqual([
    ['session', undefined],
    ...Array(4).fill(['calendar', 'Me']),
  ]);
});

// The last column is a part of the expected error message. Unknown fields such as `dorp` are
// rejected rather than ignored, so a typo can't go unnoticed.
test.each([
  ['answer', { operation: 'Me' }, 'one of errors'],
  ['answer', { operation: 'Me', path: '/graphql', drop: true }, 'either'],
  ['answer', { operation: 'Me', dorp: true }, 'dorp'],
  ['answer', { operation: 'Me', errors: ['partial'] }, 'errors'],
  ['reset', { sett: 'empty' }, 'sett'],
  ['reset', { variants: ['nulls', 'noughts'] }, 'variants'],
])('an invalid request to "%s" is rejected: %j', async (action, body, reason) => {
  const response = await steer(action, body);
  expect(response.status).toBe(400);
  expect((await response.json()).error).toContain(reason);
});

test('a token only grants access to its scopes', async () => {
  const post = async (path: string, init: RequestInit = {}) =>
    (await fetch(server.origin + path, { method: 'POST', ...init })).json();
  const login = new URLSearchParams({
    client_id: '3b7d02c9e61f48a5b0d97e2c15f36a40',
    redirect_uri: server.origin,
    response_type: 'token',
    mode: 'hidden',
    state: 'cid=7&e=marker',
    scope: 'calls.api',
  });
  const cookie = [...(await signIn())].map((pair) => pair.join('=')).join('; ');
  const page = await (await fetch(`${server.origin}/oauth/login?${login}`, { headers: { cookie } })).text();
  // The login page carries the token in its text, so it is cut out from there.
  const [, token] = /"access_token":"(\w+)"/.exec(page) ?? [];

  const room = '/oauth-api/calls/api/v1/room';
  expect(await post(room, { headers: { authorization: `Bearer ${token}` } })).toEqual({
    url: expect.stringMatching(/^https:\/\/calls\.localhost\/room\/[a-z\d-]+$/),
  });
  // The same token fails under another scheme, so the scheme is checked along with the token.
  expect(await post(room, { headers: { authorization: `KonvoToken ${token}` } })).toEqual({
    type: 'token_invalid',
  });
  // This endpoint takes the token in the body. The token was issued for `calls.api` only, so the
  // answer is 403.
  const addressBook = '/oauth-api/api/v1/ab/smart?limit=20';
  expect(await post(addressBook, { body: JSON.stringify({ access_token: token }) })).toMatchObject({
    status: 403,
  });
});

test('starting fails if the port is taken', async () => {
  // `server` still holds its port, and the failure must arrive as a rejected promise that callers
  // can handle.
  await expect(startStandIns({ mode: 'built', port: server.port })).rejects.toMatchObject({
    code: 'EADDRINUSE',
  });
});

import { afterEach, expect, it, vi } from 'vitest';
import { OAuthLibrary } from './OAuthLibrary';
import { clearPage, mockUserResponse, receive, startLibrary, watchFrames } from './testPage';

afterEach(clearPage);

it('requests a token through hidden frames, and passes the first response to all callbacks', () => {
  const addresses = watchFrames();
  const library = startLibrary({ scopes: ['userinfo', 'calls.api'] });
  const callbacks = [vi.fn(), vi.fn()];
  for (const callback of callbacks) library.auth(callback);

  const [address] = addresses;
  expect(address?.href).toContain(
    `https://oauth.example/login?client_id=client&redirect_uri=${window.location.origin}&lang=ru-RU&scope=userinfo%20calls.api`,
  );
  expect(address?.searchParams.get('state')).toMatch(/^cid=1&e=__quillon_oauth_/);
  expect(address?.searchParams.get('mode')).toBe('hidden');

  receive(1, 'auth', { status: 'connected', access_token: 'stolen' }, 'https://elsewhere.example');
  expect(callbacks[0]).not.toHaveBeenCalled();
  receive(2, 'auth', { status: 'connected', access_token: 'secret' });
  for (const callback of callbacks) {
    expect(callback.mock.calls).toEqual([[{ status: 'connected', access_token: 'secret' }]]);
  }
  expect(JSON.stringify(library.getRuntimeLog())).not.toContain('secret');
  expect(localStorage.getItem('__tovin_oauth2__.login_state')).toBeNull();
  expect(document.querySelector('iframe')).toBeNull();

  library.auth(callbacks[0]!);
  receive(3, 'auth', { status: 'not_authorized' });
  expect(callbacks[0]).toHaveBeenLastCalledWith({ status: 'not_authorized', access_token: null });
});

it('opens no further frame if the page itself is loaded in the hidden frame', () => {
  const addresses = watchFrames();
  const page = window.location.href;
  window.history.replaceState(null, '', '/login?client_id=client&mode=hidden');
  const library = startLibrary();
  window.history.replaceState(null, '', page);
  library.auth(vi.fn());
  expect(addresses).toEqual([]);
});

it('can only be initialized once, even if that failed', () => {
  const library = new OAuthLibrary();
  expect(() => library.init(undefined as never)).toThrow('[TOVIN.init] `options` not defined');
  expect(() => library.init({ clientId: '' })).toThrow('[TOVIN.init] `options.clientId` not defined');
  library.init({ clientId: 'client' });
  expect(library.options.clientId).toBe('');
  expect(library.getRuntimeLog()).toEqual([['info', ['reinit']]]);
});

it('remembers a login for the configured time', () => {
  watchFrames();
  const library = startLibrary({ ttlLoginState: 60 });
  const before = Date.now();
  library.auth(() => {
    throw new Error('broken callback');
  });
  receive(1, 'auth', { status: 'connected', access_token: 'secret' });
  expect(localStorage.getItem('__tovin_oauth2__.login_state')).toBe('true');
  const expiry = Number(localStorage.getItem('ttl___tovin_oauth2__.login_state'));
  expect(expiry - before).toBeGreaterThanOrEqual(60_000);
  expect(expiry - Date.now()).toBeLessThanOrEqual(60_000);
});

it('loads the user record once and forgets it at logout', async () => {
  mockUserResponse({ email: 'me@example.org' });
  const library = startLibrary();
  const users = await Promise.all([1, 2].map(() => new Promise((resolve) => library.getUser(resolve))));
  expect(users).toEqual([{ email: 'me@example.org' }, { email: 'me@example.org' }]);
  expect(window.fetch).toHaveBeenCalledTimes(1);
  expect(library.getState().status).toBe('connected');

  const states: unknown[] = [];
  library.logout((state) => states.push(state));
  library.logout((state) => states.push(state));
  expect(states).toEqual([
    { status: 'not_authorized', user: null, access_token: null },
    { status: 'unknown', user: null, access_token: null },
  ]);
});

it('stops waiting for the user record after 30 seconds', async () => {
  vi.useFakeTimers();
  vi.spyOn(window, 'fetch').mockImplementation(
    (_address, init) =>
      new Promise((_resolve, reject) =>
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted'))),
      ),
  );
  const callback = vi.fn();
  startLibrary().getUser(callback);
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  expect(callback).toHaveBeenCalledExactlyOnceWith(null);
});

it('keeps its state if the server responds with an error instead of the user record', async () => {
  mockUserResponse({ error: 'invalid token' });
  const library = startLibrary();
  expect(await new Promise((resolve) => library.getUser(resolve))).toBeNull();
  expect(library.getState().status).toBe('unknown');
});

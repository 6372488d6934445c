/*
 * Checks how the two OAuth services get, keep and replace their token while a mock stands in for
 * the login library. Each test sets the library's answer before it builds a service, because the
 * constructor already fetches the token unless a `schedule` option holds that back. A failed fetch
 * is observed in three places: the host's bridge object, the log and the counters.
 */
import { auth, init } from 'oauth-login';
import { beforeEach, expect, it, vi } from 'vitest';
import { KonvoOAuthApiService } from './KonvoOAuthApiService';
import { OAuthApiService } from './OAuthApiService';

vi.mock('oauth-login', () => ({
  AUTH_CONNECTED: 'connected',
  auth: vi.fn(),
  init: vi.fn(),
  setOAuthHost: vi.fn(),
}));

const makeOptions = () => ({
  transportService: { call: vi.fn() },
  loggerService: {
    send: vi.fn(),
    sendImmediately: vi.fn(),
    sendWithoutQueue: vi.fn(),
    log: { add: vi.fn(), error: vi.fn() },
  },
  oauthUrl: 'https://api',
  oauthHost: 'https://oauth',
  oauthClientId: 'client',
});

/**
 * The callback runs inside `auth` itself, so the token is set before the constructor returns and
 * can be read without waiting.
 */
const mockLoginStatus = (status: 'connected' | 'not_authorized', access_token: string | null) =>
  vi.mocked(auth).mockImplementation((callback) => callback({ status, access_token }));

const hostMessages: string[] = [];

beforeEach(() => {
  hostMessages.length = 0;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.stubGlobal('CalendarJsBridge', {
    SendLog() {},
    HandleAuthError: () => hostMessages.push('HandleAuthError'),
  });
  return () => vi.unstubAllGlobals();
});

it('holds a token right after construction', () => {
  mockLoginStatus('connected', 'token');
  expect(new OAuthApiService(makeOptions()).getAuthorizationHeader()).toBe('Bearer token');
  expect(init).toHaveBeenLastCalledWith(expect.objectContaining({ clientId: 'client' }));
});

it('can defer the first token, and does not fetch it if a rejected request has already done so', async () => {
  mockLoginStatus('connected', 'token');
  const tasks: (() => void)[] = [];
  const service = new OAuthApiService({ ...makeOptions(), schedule: (task) => tasks.push(task) });
  expect(service.accessToken).toBeNull();
  await service.refreshToken();
  mockLoginStatus('connected', 'another token');
  // The library would now answer with `another token`, so a second fetch would show. The task
  // finds the token from the refresh and fetches nothing.
  tasks[0]!();
  expect(service.accessToken).toBe('token');
});

it('reports a failed refresh to the host, the log and the counters, and keeps the old token', async () => {
  mockLoginStatus('connected', 'token');
  const options = makeOptions();
  const service = new OAuthApiService(options);
  mockLoginStatus('not_authorized', null);
  await expect(service.refreshToken()).rejects.toBeUndefined();
  expect(hostMessages).toEqual(['HandleAuthError']);
  expect(options.loggerService.log.add).toHaveBeenCalledWith(['oauth-token-fail', 'not_authorized']);
  expect(options.loggerService.send).toHaveBeenCalledWith('oauth-token_resp_code_not_authorized');
  expect(service.accessToken).toBe('token');
});

it('uses the session ID from the URL, even after the URL has changed', async () => {
  mockLoginStatus('connected', 'token');
  const location = { href: 'https://calendar/?plovrek=session' };
  // The constructor reads the address, so the stub must be in place first. The service stores the
  // session ID it finds there, and the refresh falls back on it once the address has lost it.
  // Otherwise the library would be asked, and the header would become `Bearer token`.
  vi.stubGlobal('window', { location });
  const service = new KonvoOAuthApiService(makeOptions());
  expect(service.getAuthorizationHeader()).toBe('KonvoToken session');
  location.href = 'https://calendar/';
  await service.refreshToken();
  expect(service.getAuthorizationHeader()).toBe('KonvoToken session');
});

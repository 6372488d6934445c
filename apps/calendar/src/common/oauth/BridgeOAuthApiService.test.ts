/*
 * These tests run the OAuth service between a fake server and a fake host, on a clock that starts
 * at 0. The server refuses any request whose Authorization header lacks the one valid token, and
 * the service then asks the host for a new one. The host merely records when it was asked, so a
 * test answers by hand with an event and moves the clock itself. The recorded requests, counters
 * and refresh times show how retries, the delay between refreshes and the timeout work together.
 */
import { legacyInitialize } from '@quillon-core/bridge';
import type { AxiosResponse } from 'axios';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { TransportRequest, TransportResult } from '../transport/TransportService';
import { BridgeOAuthApiService } from './BridgeOAuthApiService';
import { type OAuthRequestConfig, OauthTokenType } from './types';

const SECOND = 1000;

/** Sets up a server that accepts a single token, and a host that records requests for a new one. */
function setUp({ validToken = 'new' } = {}) {
  const sent: TransportRequest[] = [];
  const counters: unknown[] = [];
  // Times in seconds since the start of the test, because the fake clock begins at 0.
  const refreshes: number[] = [];
  vi.stubGlobal('CalendarJsBridge', {
    SendLog() {},
    RefreshOauthToken: () => refreshes.push(Date.now() / SECOND),
  });
  const transportService = {
    async call(_prefix: string, request: TransportRequest): Promise<TransportResult> {
      sent.push(request);
      // Looks at the header alone, so a request that carries its token as a parameter is refused
      // even if the token is right.
      const isValid = request.headers?.Authorization === `KonvoToken ${validToken}`;
      // A refusal is an ordinary response with status 200 and no error. It is therefore up to
      // isTokenError to detect it, and after the last retry the refusal is returned rather than
      // thrown.
      const response = { status: 200, data: isValid ? 'ok' : 'refused' } as AxiosResponse<unknown>;
      return { response, error: null, status: 200 };
    },
  };
  const loggerService = {
    send: (label: unknown) => counters.push(label),
    sendImmediately() {},
    sendWithoutQueue() {},
    log: { add() {}, error() {} },
  };
  const oauth = new BridgeOAuthApiService({
    transportService,
    loggerService,
    oauthUrl: 'https://api',
    tokenType: OauthTokenType.Konvo,
  });
  const request = (config: Partial<OAuthRequestConfig> = {}) =>
    oauth.request({
      endpoint: '/path',
      method: 'POST',
      apiPrefix: 'gql',
      isTokenError: ({ response }) => response?.data === 'refused',
      ...config,
    });
  return { oauth, request, sent, counters, refreshes };
}

/**
 * Plays the host's side. An event without a registered handler is silently ignored.
 */
const host = (event: string, payload?: unknown) => window.ExternalRouter?.[event]?.(payload);

describe('BridgeOAuthApiService', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: 0 });
    vi.spyOn(console, 'log').mockImplementation(() => {});
    // With window being the global object, globals stubbed later, such as the bridge in setUp, are
    // visible as its properties too.
    vi.stubGlobal('window', globalThis);
    vi.stubGlobal('navigator', { onLine: true });
    legacyInitialize(['SetOauthToken', 'SetOauthTokenFailed']);
    // Vitest runs the returned function after each test.
    return () => {
      vi.useRealTimers();
      vi.unstubAllGlobals();
    };
  });

  it('refreshes the token once for all rejected requests, and retries each of them', async () => {
    const { oauth, request, sent, refreshes } = setUp();
    const firstToken = oauth.fetchToken();
    // The answer must come before the await below, because the first token has no timeout and the
    // test would hang.
    host('SetOauthToken', 'old');
    await firstToken;
    // The second link chain calls this when there is already a token. Nothing may stay pending.
    await oauth.fetchToken();

    const responses = Promise.all([request(), request(), request()]);
    // Advancing by 0 ms lets the pending promises run, so that the requests are refused and ask
    // for a refresh.
    await vi.advanceTimersByTimeAsync(0);
    expect(refreshes).toEqual([0]);
    host('SetOauthToken', 'new');
    expect((await responses).map(({ data }) => data)).toEqual(['ok', 'ok', 'ok']);
    // Three refused requests and three retries, with a single refresh between them.
    expect(sent).toHaveLength(6);
  });

  it('retries at once if the token has been renewed in the meantime', async () => {
    const { oauth, request, refreshes } = setUp();
    oauth.setToken('old');
    const response = request({
      isTokenError({ response }) {
        // Another request gets the new token before this one is rejected.
        oauth.setToken('new');
        return response?.data === 'refused';
      },
    });
    await vi.advanceTimersByTimeAsync(0);
    expect(refreshes).toEqual([]);
    expect((await response).data).toBe('ok');
  });

  it('starts refreshes ten seconds apart, counted from the last start', async () => {
    // "second" is refused as well, which forces another refresh. It is requested at 2 s but must
    // wait until 10 s: nothing has happened at 9 s, and it starts one second later.
    const { oauth, request, refreshes } = setUp({ validToken: 'third' });
    oauth.setToken('first');
    const response = request();
    await vi.advanceTimersByTimeAsync(2 * SECOND);
    host('SetOauthToken', 'second');
    await vi.advanceTimersByTimeAsync(7 * SECOND);
    expect(refreshes).toEqual([0]);
    await vi.advanceTimersByTimeAsync(1 * SECOND);
    expect(refreshes).toEqual([0, 10]);
    host('SetOauthToken', 'third');
    expect((await response).data).toBe('ok');
  });

  it('retries when the host does not respond, and finally returns the last response', async () => {
    const { oauth, request, sent, refreshes, counters } = setUp();
    oauth.setToken('old');
    const response = request();
    await vi.advanceTimersByTimeAsync(90 * SECOND);
    expect((await response).data).toBe('refused');
    // Each refresh fails by timeout after 30 s. The minimum delay of 10 s has passed by then, so
    // the next one starts at once. Three retries after the first attempt make four requests.
    expect(refreshes).toEqual([0, 30, 60]);
    expect(counters).toEqual(Array(3).fill('refresh_token_failed'));
    expect(sent).toHaveLength(4);
  });

  it('sends the request again when the host has no new token', async () => {
    const { oauth, request, sent, counters } = setUp();
    oauth.setToken('old');
    const response = request({ maxRetry: 1 });
    await vi.advanceTimersByTimeAsync(0);
    host('SetOauthTokenFailed');
    expect((await response).data).toBe('refused');
    expect([sent.length, counters]).toEqual([2, ['refresh_token_failed']]);
  });

  it('sends no requests without a token while online, and waits for the first token without a timeout', async () => {
    const { oauth, request, sent, refreshes } = setUp();
    const firstToken = oauth.fetchToken();
    // Resolves with an empty response and never reaches the transport.
    expect(await request()).toMatchObject({ data: null, status: 0 });
    // Far longer than the 30 s limit of a refresh, which must not apply to the first token.
    await vi.advanceTimersByTimeAsync(600 * SECOND);
    expect([sent.length, refreshes.length]).toEqual([0, 0]);
    host('SetOauthToken', 'new');
    await firstToken;
    expect((await request()).data).toBe('ok');
  });

  // A refusal ends the refresh, so the next one starts 10 s after the previous start. Silence
  // keeps it running until the timeout at 30 s. The loop covers seconds 0 to 35, so it ends before
  // a refresh at 40 s or 60 s.
  it.each([
    ['refuses again', () => host('SetOauthTokenFailed'), [0, 10, 20, 30]],
    ['does not answer', () => {}, [0, 30]],
  ])('keeps asking a host without a token at intervals while it %s', async (_, respond, expected) => {
    const { oauth, request, refreshes } = setUp();
    const firstToken = oauth.fetchToken();
    host('SetOauthTokenFailed');
    await expect(firstToken).rejects.toBe('set oauth token failed');

    for (let second = 0; second <= 35; second++) {
      // The clock stands still during this await, so a request that waited for the refresh would
      // block the test.
      await Promise.all([request(), request()]);
      await vi.advanceTimersByTimeAsync(0);
      respond();
      await vi.advanceTimersByTimeAsync(SECOND);
    }
    expect(refreshes).toEqual(expected);
    host('SetOauthToken', 'new');
    expect((await request()).data).toBe('ok');
  });

  it('puts the token where the API expects it', async () => {
    const { oauth, request, sent } = setUp();
    oauth.setToken('new');
    // Turns retries off, because the fake server refuses the two requests that have no
    // Authorization header.
    const isTokenError = undefined;
    await request({ isTokenError, headers: { 'x-csrf-token': 'secret' }, params: { a: 1 } });
    // The client's own settings replace the URL and the body. The body is a JSON string, so it is
    // parsed before the token is added, and its outdated "plovrek" is replaced because the field
    // is present. The GET request below has no such field and gets just access_token.
    await request({
      isTokenError,
      authorizationType: 'param',
      clientConfig: { data: '{"plovrek":"old"}', url: '/own' },
    });
    await request({ isTokenError, authorizationType: 'param', method: 'GET', params: { c: 3 } });

    const contentType = { 'Content-Type': 'application/json; charset=UTF-8' };
    expect(sent).toEqual([
      {
        url: 'https://api/path',
        method: 'POST',
        headers: { ...contentType, Authorization: 'KonvoToken new' },
        data: { a: 1 },
      },
      { url: '/own', method: 'POST', headers: contentType, data: { plovrek: 'new', access_token: 'new' } },
      { url: 'https://api/path', method: 'GET', headers: contentType, params: { c: 3, access_token: 'new' } },
    ]);
  });
});

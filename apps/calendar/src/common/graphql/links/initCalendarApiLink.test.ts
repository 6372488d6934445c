/*
 * Runs a real Apollo client over the complete link chain and replaces only its edges: the
 * transport, the OAuth service, the logger and the browser globals. A test scripts the responses,
 * sends operations, and then checks what was sent, what the caller got and what was logged. The
 * source chooses the mode: `touch` sends through the transport with session headers, `konvo`
 * through the OAuth service. Both fakes take their answers from the same list and record into the
 * same array, so the order of requests can be compared in either mode.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client/core';
import { gql } from '@quillon/calendar-api';
import { legacyInitialize } from '@quillon-core/bridge';
import type { AxiosError, AxiosResponse } from 'axios';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { captureMessage } from '../../errorReporter/errorReporter';
import type { OAuthRequestConfig } from '../../oauth/types';
import type { TransportRequest, TransportResult } from '../../transport/TransportService';
import { type CalendarApiLinkOptions, initCalendarApiLink } from './initCalendarApiLink';

// Vitest hoists these calls above the imports, so the links already receive the fakes when they
// are loaded.
vi.mock('../../errorReporter/errorReporter', () => ({ captureMessage: vi.fn(), captureException: vi.fn() }));
vi.mock('core-logger', () => ({ calvoLogger: { error: vi.fn() } }));

const query = gql<{ user: string }>('query Who { user }');
const mutation = gql<{ save: string }>('mutation Save { save }');

/**
 * The header name has capitals on purpose: the logging test expects it in lower case.
 */
const makeResponse = (data: unknown, status = 200): TransportResult => ({
  response: {
    data,
    status,
    statusText: '',
    headers: { 'X-Request-Id': 'r1' },
  } as unknown as AxiosResponse<unknown>,
  error: null,
  status,
});
const makeErrorResponse = (message: string, status?: number) =>
  makeResponse({ data: null, errors: [{ message }] }, status);
/**
 * Holds the fields of both documents, so that it can answer either operation, whichever is sent
 * first.
 */
const success = makeResponse({ data: { user: 'me', save: 'done' } });
const noResponse: TransportResult = {
  response: null,
  error: new Error('Network Error') as AxiosError,
  status: 0,
};

/** Creates a client whose transport returns these responses in order, then repeats the last one. */
function setUp(responses: TransportResult[], options: Partial<CalendarApiLinkOptions> = {}) {
  const sent: TransportRequest[] = [];
  // Consumes the array that the test passed. Because the last response never runs out, a chain
  // that retried endlessly would show up as extra requests.
  const next = () => (responses.length > 1 ? responses.shift()! : responses[0]!);
  const log = { add: vi.fn(), error: vi.fn() };
  const sendWithoutQueue = vi.fn();
  // The token starts as null, so in OAuth mode operations are held until `fetchToken` settles,
  // which it does at once by default.
  const oauth = {
    accessToken: null as string | null,
    getAuthorizationHeader: () => '',
    request: vi.fn(async (config: OAuthRequestConfig) => {
      const { response, error } = next();
      sent.push({ ...config.clientConfig, headers: config.headers });
      // Unlike the transport, which returns a failure as part of its result, this service rejects.
      if (error) throw error;
      return response;
    }),
    fetchToken: vi.fn(async () => {}),
    refreshToken: vi.fn(async () => {}),
  };
  const link = initCalendarApiLink({
    source: 'touch',
    email: 'me@mail',
    auth: { getSdc: async () => {} },
    transport: {
      // Requests to other URLs, such as the one that renews the CSRF cookie, succeed without using
      // up a scripted response. They are still recorded in `sent`.
      async call(_prefix, request) {
        sent.push(request);
        return request.url === '/graphql' ? next() : success;
      },
    },
    oauth,
    logger: { send() {}, sendImmediately() {}, sendWithoutQueue, log },
    ...options,
  });
  return {
    client: new ApolloClient({ cache: new InMemoryCache(), link }),
    sent,
    log,
    oauth,
    sendWithoutQueue,
  };
}

/**
 * Shared by all tests as `location`, so the address is reset before each one and the calls of
 * `assign` are cleared.
 */
const page = { href: '', search: '', origin: 'https://calendar', assign: vi.fn() };

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  page.href = 'https://calendar/day?a=1';
  // Makes globals stubbed by name, such as `OAUTH_URL`, visible as properties of `window` too.
  vi.stubGlobal('window', globalThis);
  vi.stubGlobal('location', page);
  vi.stubGlobal('document', { cookie: 'a=1; calendarapi_csrf=t%20 1' });
  vi.stubGlobal('navigator', { onLine: true });
  // Stubbed although undefined, so that unstubbing also removes the time that a mutation has
  // written here. Otherwise the age in a later test would depend on the tests before it.
  vi.stubGlobal('lastMutationTimestamp', undefined);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('session mode', () => {
  it('sends the headers of the session, and the age of the last mutation with queries only', async () => {
    const { client, sent } = setUp([success]);
    const context = { headers: { 'X-Force-Readonly': 'true' } };
    // With the default policy, the second query would be answered from the cache and send no
    // headers to check.
    const fetchPolicy = 'no-cache';
    await client.query({ query, context, fetchPolicy });
    await client.mutate({ mutation, fetchPolicy });
    // At least 2.3 seconds have then passed since the mutation, and rounding up makes that 3.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 2300);
    await client.query({ query, fetchPolicy });

    const common = {
      accept: '*/*',
      'content-type': 'application/json',
      'x-csrf-token': 't 1',
      'x-email': 'me@mail',
    };
    // The first query reports -1 because no mutation came before it, and the mutation itself
    // carries no age.
    expect(sent.map(({ headers }) => headers)).toEqual([
      { ...common, 'x-force-readonly': 'true', 'x-last-mutation-age': '-1' },
      common,
      { ...common, 'x-last-mutation-age': '3' },
    ]);
    expect(JSON.parse(sent[0]?.data as string)).toEqual({
      operationName: 'Who',
      variables: {},
      query: 'query Who {\n  user\n}',
    });
  });

  it('renews the CSRF cookie and retries once, even if the error has an HTTP error status', async () => {
    const { client, sent } = setUp([makeErrorResponse('bad csrf token', 403), success]);
    expect((await client.query({ query })).data).toEqual({ user: 'me' });
    // The request in the middle is the renewal. It has to finish before the retry, which reads the
    // cookie again when its headers are set.
    expect(sent.map(({ url }) => url)).toEqual(['/graphql', '/graphql?query={user{email}}', '/graphql']);
  });

  it('retries a mutation only once, and rejects with the second error', async () => {
    const { client, sent } = setUp([makeErrorResponse('csrf')]);
    await expect(client.mutate({ mutation })).rejects.toThrow('csrf');
    // The first attempt, the renewal and one retry. The error repeats, so a second round would add
    // more.
    expect(sent).toHaveLength(3);
  });

  // Columns are the case, the renewal, the expected user or error message, and the number of
  // requests. If the renewal fails, the caller sees the original `no_sdc` and not the `timeout` of
  // the renewal.
  it.each([
    ['the renewal succeeds', async () => {}, 'me', 2],
    ['the renewal fails', async () => Promise.reject(new Error('timeout')), 'no_sdc', 1],
  ])('renews the session after a "no_sdc" error: %s', async (_, getSdc, outcome, requests) => {
    const { client, sent } = setUp([makeErrorResponse('no_sdc'), success], { auth: { getSdc } });
    const result = client.query({ query }).then(
      ({ data }) => data?.user,
      (error: Error) => error.message,
    );
    expect(await result).toBe(outcome);
    expect(sent).toHaveLength(requests);
  });

  it('asks the host for a login for each waiting operation, and retries each one once', async () => {
    const handleAuthError = vi.fn();
    // The login goes through the host only if the source is a web view and a bridge exists, so the
    // test needs both this stub and the source `superapp`.
    vi.stubGlobal('CalendarJsBridge', { SendLog() {}, HandleAuthError: handleAuthError });
    legacyInitialize(['GetAuthSuccess', 'Ping']);
    const { client, sent } = setUp([makeErrorResponse('no_auth'), makeErrorResponse('no_auth'), success], {
      source: 'superapp',
    });
    const results = Promise.all([client.query({ query }), client.mutate({ mutation })]);
    // Both operations must have failed and be listening before the host reports the login, since
    // an earlier event would be missed and there is no timeout.
    await vi.waitFor(() => expect(handleAuthError).toHaveBeenCalledTimes(2));

    const host = globalThis.ExternalRouter;
    host?.Ping?.();
    // An event of another type must not resend anything, so there are still just the two failed
    // requests.
    expect(sent).toHaveLength(2);
    host?.GetAuthSuccess?.();
    // The first event already removed the listeners. A second resend here could run a mutation
    // twice, and `sent` would exceed the four requests expected below.
    host?.GetAuthSuccess?.();
    expect((await results).map(({ data }) => data)).toEqual([{ user: 'me' }, { save: 'done' }]);
    expect(sent).toHaveLength(4);
  });

  // Columns are the case, the current address, the encoded address to return to, how often the
  // logger's `sendWithoutQueue` is called, and optionally the source. The `superapp` row stubs no
  // bridge, so it falls back to the account page like a browser.
  it.each([
    ['the page', 'https://calendar/day?a=1', 'https%3A%2F%2Fcalendar%2Fday%3Fa%3D1', 0],
    [
      'the page without the e-mail',
      'https://calendar/?email=a@b&c=1',
      'https%3A%2F%2Fcalendar%2F%3Fc%3D1',
      0,
    ],
    ['the page if a web view has no host', 'https://calendar/', 'https%3A%2F%2Fcalendar%2F', 0, 'superapp'],
    [
      'the origin of a very long address',
      `https://calendar/${'a'.repeat(4096)}`,
      'https%3A%2F%2Fcalendar',
      1,
    ],
  ])('goes to the account page, and back to %s', async (_, href, returnTo, counted, source = 'touch') => {
    page.href = href;
    const { client, sendWithoutQueue } = setUp([makeErrorResponse('no_auth')], { source });
    // The redirect doesn't keep the operation waiting: the handler returns undefined, so the
    // caller gets the original error.
    await expect(client.query({ query })).rejects.toThrow('no_auth');
    expect(page.assign).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(`login\\?page=${returnTo}$`));
    expect(sendWithoutQueue).toHaveBeenCalledTimes(counted);
  });

  // Columns are the case, the response, the expected message, and the status to be logged. The
  // last row shows that GraphQL errors win over the HTTP status: the message is `wrong`, not the
  // one about code 500.
  it.each([
    ['no response', noResponse, 'Network Error', 0],
    ['an error page', makeResponse('<html>', 502), 'Response not successful: Received status code 502', 502],
    ['an HTML page with status 200', makeResponse('<html>'), 'Server response was malformed', 200],
    ['GraphQL errors with an error status', makeErrorResponse('wrong', 500), 'wrong', 500],
  ])('fails with a clear message after %s', async (_, outcome, message, status) => {
    const { client, log } = setUp([outcome]);
    await expect(client.query({ query })).rejects.toThrow(message);
    const isGraphQL = message === 'wrong';
    // Status 0 means that there was no response, so the log gets undefined instead of a code.
    expect(log.error).toHaveBeenCalledExactlyOnceWith(
      isGraphQL ? 'apollo graphql error' : 'apollo network error',
      expect.objectContaining({ operationName: 'Who', code: status || undefined }),
    );
    // A malformed answer with status 200 is logged but not reported. A missing response is
    // reported, with the code 0.
    const reports = status === 200 ? [] : [`GQL Error with response_code ${status} Who`];
    expect(vi.mocked(captureMessage).mock.calls.map(([text]) => text)).toEqual(reports);
  });

  it('logs the end of each response, including partial ones', async () => {
    const data = { user: 'x'.repeat(200) };
    const { client, log } = setUp([makeResponse({ data, errors: [{ message: 'partial answer' }] })]);
    await client.query({ query, errorPolicy: 'all' });
    // Only the last 100 characters of the data are logged, here 98 times `x` and the closing `"}`.
    // An answer that was cut off could be recognized by its end.
    expect(log.add.mock.calls).toEqual([
      ['apollo request', { operationName: 'Who', variables: {} }],
      [
        'apollo response',
        {
          operationName: 'Who',
          code: 200,
          data: JSON.stringify(data).slice(-100),
          headers: { 'x-request-id': 'r1' },
        },
      ],
    ]);
    // With the policy `all` the query resolves, yet its GraphQL error must still reach the log.
    expect(log.error).toHaveBeenCalledOnce();
  });

  it('cancels the request of an aborted load', async () => {
    // This response would make the load fail anyway, so the rejection alone doesn't prove a
    // cancellation. The aborted signal of the request does.
    const { client, sent } = setUp([noResponse]);
    const controller = new AbortController();
    const load = client.query({ query, context: { fetchOptions: { signal: controller.signal } } });
    controller.abort();
    await expect(load).rejects.toThrow();
    expect(sent[0]?.signal?.aborted).toBe(true);
  });
});

describe('OAuth mode', () => {
  it('holds operations until the first token has settled; REST operations do not wait', async () => {
    vi.stubGlobal('OAUTH_URL', 'https://api');
    let rejectToken = (_reason: string) => {};
    // This client is created just for its service. `fetchToken` has to be changed before the next
    // client exists, because ExternalOAuthLink calls it in its constructor.
    const { oauth: service } = setUp([success]);
    service.fetchToken.mockReturnValue(
      new Promise<void>((_, reject) => {
        rejectToken = reject;
      }),
    );
    const { client } = setUp([success], { source: 'konvo', oauth: service });
    const results = [client.query({ query }), client.mutate({ mutation })];
    const rest = gql<object, { isOauthRest: boolean }>(
      'mutation Call { calls @rest(path: "/calls/api/v1/room", method: "POST") { url } }',
    );
    await client.mutate({ mutation: rest, variables: { isOauthRest: true } });
    // The single request is the REST one, while the query and the mutation are still held.
    expect(service.request).toHaveBeenCalledOnce();

    // A rejected token opens the queue just like a fetched one, so the operations are sent instead
    // of hanging.
    rejectToken('set oauth token failed');
    await Promise.all(results);
    // Skips the REST call. The two others must appear in the order in which they were queued.
    const [, first, second] = service.request.mock.calls.map(([config]) => config);
    expect(first).toMatchObject({
      clientConfig: { url: 'https://api/calendar/graphql', data: expect.stringContaining('query Who') },
      headers: { accept: '*/*', 'content-type': 'application/json' },
    });
    expect(second?.clientConfig?.data).toContain('mutation Save');
  });

  it.each([
    ['hands its token out only when asked', () => {}],
    [
      'throws when asked',
      () => {
        throw new Error('no token available');
      },
    ],
  ])('asks a host that %s, once and only when an operation is waiting', async (_, maybeThrow) => {
    vi.useFakeTimers();
    const onTokenRequest = vi.fn();
    let resolveToken = () => {};
    vi.stubGlobal('CalendarJsBridge', {
      RefreshOauthToken() {
        onTokenRequest();
        // In the throwing case the next line is not reached, so `fetchToken` stays pending and
        // only the link's handling of the failed request can release the operations.
        maybeThrow();
        resolveToken();
      },
    });
    const { oauth } = setUp([success]);
    oauth.fetchToken.mockImplementation(
      () =>
        new Promise<void>((resolve) => {
          resolveToken = resolve;
        }),
    );
    const { client } = setUp([success], { source: 'konvo', oauth });
    // Well past the delay of 2000 ms, but no operation is waiting, so the timer hasn't been
    // started.
    await vi.advanceTimersByTimeAsync(5000);
    expect(onTokenRequest).not.toHaveBeenCalled();

    const results = Promise.all([client.query({ query }), client.mutate({ mutation })]);
    // One millisecond short of the delay, counted from the first waiting operation.
    await vi.advanceTimersByTimeAsync(1999);
    expect(onTokenRequest).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(5000);
    expect((await results).map(({ data }) => data)).toEqual([{ user: 'me' }, { save: 'done' }]);
    // Both operations share one timer, so the second doesn't cause another request.
    expect(onTokenRequest).toHaveBeenCalledOnce();
  });

  it('fails with a network error when the OAuth service returns no response', async () => {
    // Here the service resolves with an empty answer instead of rejecting. Status 0 must lead to
    // the network error, not to the message about a malformed response.
    const { client } = setUp([makeResponse(null, 0)], { source: 'konvo' });
    await expect(client.query({ query })).rejects.toThrow('Network Error');
  });
});

/*
 * These tests send requests through a real axios client whose adapter answers from
 * `mockedResponse` instead of the network. They then read what the interceptor logged: each
 * request is a scope, and its response or error is an entry inside it. The logger and the mocked
 * response are shared, so both are reset before each test.
 */
import axios, { AxiosError, type AxiosResponse } from 'axios';
import { beforeEach, expect, it } from 'vitest';
import { addAxiosLoggerInterceptor } from './addAxiosLoggerInterceptor';
import { createLogger } from './createLogger';

const logger = createLogger({}, () => ({}));
let mockedResponse: Partial<AxiosResponse> | undefined;

/**
 * Covers three outcomes: without a mocked response the request fails with no response at all, a
 * status below 400 resolves, and any other status rejects with an error that carries the response.
 * The mocked fields are spread last, so `{ status: 500 }` replaces the default 200.
 */
const client = axios.create({
  adapter: async (config) => {
    if (!mockedResponse) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    const response = { status: 200, statusText: '', headers: {}, data: null, config, ...mockedResponse };
    if (response.status < 400) return response;
    throw new AxiosError('Request failed', 'ERR_BAD_RESPONSE', config, null, response);
  },
});
addAxiosLoggerInterceptor(client, { logger });

beforeEach(() => {
  logger.clear();
  // An empty object means a plain 200 response. Only undefined simulates a network failure.
  mockedResponse = {};
});

it('adds a response to the scope of its request', async () => {
  mockedResponse = { headers: { 'x-host': 'h1', 'x-secret': 's' } };
  await client.get('/user', { params: { full: 1 } });
  const scope = logger.last();
  expect(scope).toMatchObject({
    level: 'info',
    badge: 'ℹ️ ',
    args: ["[XHR] Request 'get /user'", { kind: 'xhr', url: '/user', method: 'get', params: { full: 1 } }],
  });
  expect(scope?.entries).toMatchObject([
    {
      level: 'log',
      badge: '✅ ',
      args: ["[XHR] Response 'get /user'", { status: 200, headers: { 'x-host': 'h1' } }],
    },
  ]);
  // Needs its own check, because `toMatchObject` ignores additional properties.
  expect(scope?.entries[0]?.args[1]).not.toHaveProperty('headers.x-secret');
});

it('names a GraphQL request by its operation', async () => {
  const body = { operationName: 'Events', query: 'query Events', variables: { id: 1 } };
  await client.post('/graphql', JSON.stringify(body));
  const scope = logger.last();
  expect(scope?.args).toEqual([
    "[GraphQL] Request 'Events'",
    { kind: 'gql', url: '/graphql', method: 'post', ...body },
  ]);
  expect(scope?.entries[0]?.args[0]).toBe("[GraphQL] Response 'Events'");
});

it.each([
  ['name=1', 'name=1'],
  [{ id: 1 }, { id: 1 }],
  ['[{"email":"a@b.example"}]', [{ email: 'a@b.example' }]],
])('logs the body %j as data, because it is not the text of a JSON object', async (body, data) => {
  // The interceptor runs before axios serializes the body, so it still sees the object of the
  // second case as an object. The array text is parsed but stays below `data`.
  await client.post('/x', body);
  expect(logger.last()?.args[1]).toEqual({ kind: 'xhr', url: '/x', method: 'post', data });
});

it.each([
  [undefined, undefined],
  [{ status: 500 }, 500],
])('logs an error and still rejects with it, given the response %j', async (failedResponse, status) => {
  mockedResponse = failedResponse;
  // Turns the rejection into a value. If the interceptor swallowed the error, `failure` would be a
  // response or undefined and the next check would fail.
  const failure = await client.get('/user').catch((error) => error);
  expect(failure).toBeInstanceOf(AxiosError);
  expect(logger.last()?.entries).toMatchObject([
    { level: 'error', badge: '❌ ', args: ["[XHR] Response 'get /user'", { status }] },
  ]);
  // The scope must not be included when the error is logged elsewhere.
  expect(failure.toJSON().config).not.toHaveProperty('calvoScope');
});

it('keeps overlapping requests apart', async () => {
  // Both requests start before either response arrives, so a single shared "current" scope would
  // put both responses below the same request.
  await Promise.all([client.get('/a'), client.get('/b')]);
  const titles = logger
    .entries()
    .map(({ args, entries }) => [args[0], entries.map((entry) => entry.args[0])]);
  expect(titles).toEqual([
    ["[XHR] Request 'get /a'", ["[XHR] Response 'get /a'"]],
    ["[XHR] Request 'get /b'", ["[XHR] Response 'get /b'"]],
  ]);
});

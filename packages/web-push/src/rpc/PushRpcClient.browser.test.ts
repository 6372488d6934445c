/*
 * Checks how `PushRpcClient` adds credentials to requests, renews a missing session and reports
 * failures. `mockResponses` replaces `fetch` with a queue of replies, and the tests compare the
 * addresses requested, the counters and the log. The order of replies matters, because token
 * requests draw from the same queue as the calls under test.
 */
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { LogStoreKind } from '../logging/LogStore';
import { initClientLogging, logger } from '../logging/logger';
import { releasePendingHits } from '../logging/metrics';
import { TestPage } from '../testPage';
import { metricPathKey } from './metricPathKey';
import { PushRpcClient } from './PushRpcClient';

const urls = { project: 'https://project.example/', sdc: 'https://auth.example/sdc', token: '/token' };
const TOKEN = 'secret-token';
/**
 * The 403 is part of the JSON body; `Response.json` sends it with HTTP status 200, so the client
 * has to look inside.
 */
const NO_SDC = { status: 403, body: 'nosdc' };

let page: TestPage;
let client: PushRpcClient;
let request: MockInstance<typeof fetch>;

beforeEach(() => {
  page = new TestPage();
  initClientLogging('client@1.1.2', LogStoreKind.Memory);
  releasePendingHits();
  page.hits.length = 0;
  client = new PushRpcClient(urls, 'me@example.org');
});
afterEach(() => vi.restoreAllMocks());

/** Mocks `fetch` with the given responses in order, then with successful ones. A string is a network error. */
const mockResponses = (...responses: (object | string)[]): void => {
  request = vi
    .spyOn(window, 'fetch')
    .mockReset()
    .mockImplementation(async (address) => {
      // Session renewals get an empty reply and use up none of the queued ones.
      if (String(address).startsWith(urls.sdc)) return new Response();
      const next = responses.shift() ?? { status: 200, body: { token: TOKEN } };
      if (typeof next === 'string') throw new Error(next);
      return Response.json(next);
    });
};

const addresses = (): string[] => request.mock.calls.map(([address]) => String(address));
const getCounterNames = (): unknown[] =>
  page.hits.map(([name]) => name).filter((name) => name !== 'push_error');

it('adds e-mail and token to every request, and asks for the token once', async () => {
  mockResponses();
  await client.fetch('/list?page=2');
  await client.fetch('/save', { method: 'POST', body: '{"a":1}' });
  const body = new FormData();
  await client.fetch('/form', { method: 'POST', body });
  expect(addresses()).toEqual([
    'https://project.example/token?email=me%40example.org&token=',
    `https://project.example/list?page=2&email=me%40example.org&token=${TOKEN}`,
    '/save',
    '/form',
  ]);
  // Call 2 is `/save`, after the token request and `/list`. Bodies carry the credentials inside,
  // so the address stays unchanged; a form is extended in place.
  expect(request.mock.calls[2]?.[1]).toEqual({
    mode: 'no-cors',
    credentials: 'include',
    method: 'POST',
    body: JSON.stringify({ a: 1, email: 'me@example.org', token: TOKEN }),
    headers: { 'content-type': 'application/json' },
  });
  expect([...body]).toEqual([
    ['email', 'me@example.org'],
    ['token', TOKEN],
  ]);
  await expect(client.fetch('/blob', { body: new Blob() as never })).rejects.toThrow(
    'Only string and FormData',
  );
});

it('renews a missing session once and repeats the request', async () => {
  const SDC =
    'https://auth.example/sdc?from=https%3A%2F%2Fproject.example%2F&dataType=jsonp&jsonp=JSONP_callback';
  // This reply meets the token request, which is why that request is repeated after the renewal,
  // before `/list` is sent.
  mockResponses(NO_SDC);
  await client.fetch('/list');
  const token = 'https://project.example/token?email=me%40example.org&token=';
  const list = `https://project.example/list?email=me%40example.org&token=${TOKEN}`;
  expect(addresses()).toEqual([token, SDC, token, list]);

  // A second renewal right after the first is refused. Once the clock is 1000 ms ahead it is
  // allowed, but a request that fails again after it rejects with the server's reply instead of
  // renewing once more.
  mockResponses(NO_SDC);
  await expect(client.fetch('/list')).rejects.toThrow('Too many SDC requests');
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  mockResponses(NO_SDC, NO_SDC);
  await expect(client.fetch('/list')).rejects.toEqual(NO_SDC);
  expect(addresses()).toEqual([list, SDC, list]);
});

it.each([
  [{ status: 500, body: '' }, ['push_rpc', 'push_nosdc_fail', 'push_rpc_fail']],
  ['offline', ['push_nosdc_fail', 'push_rpc_fail']],
])('counts and logs the failure %j without credentials', async (failure, counters) => {
  mockResponses({ status: 200, body: { token: TOKEN } }, failure);
  // Fetches the token beforehand, so that the queued failure meets `/list` and the counters cover
  // that request alone.
  await client.getToken();
  page.hits.length = 0;
  await expect(client.fetch('/list')).rejects.toBeDefined();
  expect(getCounterNames()).toEqual(counters);
  const log = JSON.stringify([await logger().getAllEntries(), page.hits]);
  expect(log).toContain('"url":"/list"');
  expect(log).not.toContain(TOKEN);
});

it('counts a response under a shortened key', async () => {
  mockResponses();
  await client.fetch('https://project.example/api/v1/helpers/update');
  // Entry 0 belongs to the token request. In the key, slashes become dashes and vowels are
  // dropped, so `helpers` turns into `hlprs`.
  expect(page.hits[1]).toEqual([
    'push_rpc',
    { i: { status_rpc_200: 1, status_http_200: 1, 'status_-p-v1-hlprs-pdt_200': 1 } },
  ]);
  // The limit keeps the end of the path, here its last 5 characters.
  expect(metricPathKey('/bcdfghjklm', 5)).toBe('hjklm');
});

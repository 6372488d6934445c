/*
 * Checks how `api` turns a response, a request object or a bare status into one timing group, and
 * how `prepareCategoryByURL` shortens URLs for metric names. The recording tests send their input
 * through `record`, which calls `api` and takes the finished group from the list that
 * `watchGroups` fills. A fresh list and a stub of the page's `coreLogger` are set up before each
 * test; the tests of server errors read the reports from that stub.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type SeenGroup, watchGroups } from '../fakePage';
import { api } from './api';
import { prepareCategoryByURL } from './prepareCategoryByURL';

const dispatchError = vi.fn();
let groups: SeenGroup[];

const createRequest = (fields: Partial<XMLHttpRequest> = {}) => ({
  status: 200,
  statusText: 'OK',
  readyState: 4,
  responseURL: 'https://calendar.example/room',
  responseType: '',
  responseText: '',
  // Any other header is null, so the length comes from the body text unless a test overrides this.
  getResponseHeader: (name: string) => (name === 'x-host' ? 'h1' : null),
  ...fields,
});

/**
 * Relies on `api` being synchronous: its group has ended when the call returns and is the last in
 * the list.
 */
const record = (...args: Parameters<typeof api>) => {
  api(...args);
  return groups.pop();
};

beforeEach(async () => {
  groups = await watchGroups();
  vi.stubGlobal('coreLogger', { dispatchError });
});
afterEach(() => {
  vi.unstubAllGlobals();
  // Clears the recorded calls, so that indexes into `mock.calls` start at 0 in each test.
  vi.resetAllMocks();
});

// The rows show, among other things, that a query is dropped, a run of numbers becomes one `id`,
// and absolute and relative URLs give the same category.
it.each([
  ['', 'unk'],
  ['/graphql/unk', 'gql_unk'],
  ['/api/v1/ab/smart?x=1', 'ab_smart'],
  ['/calls/api/v1/room/123', 'calls_room_id'],
  ['/cgi-bin/ajax/user_get', 'pl_ajax_user_get'],
  ['/asset-manifest.json', 'asset_manifest.json'],
  ['/calendar/graphql/FetchEventsByInterval', 'clndr_gql_ftchvntsbyntrv'],
  ['/api/v2/users/5f3a-12bc/free-busy-slots', 'v2_usrs_ud_freebs'],
  ['https://calendar.example/calls/api/v1/room/123', 'calls_room_id'],
  ['/a/123/456/789', 'a_id'],
])('puts %s into the category %s', (url, category) => expect(prepareCategoryByURL(url)).toBe(category));

it('records a plain HTTP status', () => {
  // The duration defaults to 1. A bare status has ready state 0, hence `r_unset`, and 503 is not a
  // success, so there is no `a_` metric.
  expect(record(503)).toEqual({
    name: 'pk-api',
    total: 1,
    metrics: { 'x-unk-hit': 1, 'x-unk-r_unset': 1, 'x-unk-h_503': 1 },
  });
});

it('records a response with the API status from its body', () => {
  // One byte more than 1 KiB, so the length falls into class 5 and not 1.
  const request = createRequest({ responseText: 'a'.repeat(1025) });
  const answer = { status: 200, request, data: { status: 500, body: {} } };
  expect(record(answer, { duration: 3001, error: new TypeError('late') })).toEqual({
    name: 'pk-api',
    total: 3001,
    metrics: {
      'x-room-hit': 3001,
      'x-room-l_5': 1025,
      'x-room-h_200': 3001,
      'x-room-a_500': 3001,
      'x-room-s_5s': 3001,
      'x-room-e_TypeError': 3001,
    },
  });
});

// The slow limit is exclusive, so 3000 ms gets no class. 45,000 ms is past the 30 s class and
// rounds up from 0.75 to 1 minute.
it.each([
  [3000, undefined],
  [45_000, 's_1m'],
  [300_000, 's_5m'],
  [300_001, 's_max'],
])('puts a duration of %i ms into the class %s', (duration, name) => {
  const names = Object.keys(record(404, { duration })?.metrics ?? {});
  expect(names.find((metric) => metric.includes('-s_'))).toBe(name && `x-unk-${name}`);
});

it('records a request without a response, and one with a binary response', () => {
  // Status 0 is kept as `h_0`, and the empty body adds no length metric.
  const lost = createRequest({ status: 0, responseURL: '' });
  expect(record(lost)?.metrics).toEqual({ 'x-unk-hit': 1, 'x-unk-h_0': 1 });

  const binary = createRequest({ responseType: 'blob', getResponseHeader: () => '700000' });
  // A real XMLHttpRequest also throws here for a blob, so the length must come from the header.
  // The getter is added afterwards because spreading `fields` would call it.
  Object.defineProperty(binary, 'responseText', {
    get: () => {
      throw new Error('InvalidStateError');
    },
  });
  expect(record(binary)?.metrics).toMatchObject({ 'x-room-l_max': 700_000 });
});

it('reports server errors with masked secrets, but only with log5XX', () => {
  const request = createRequest({
    status: 502,
    statusText: 'Bad Gateway',
    responseURL: 'https://calendar.example/room?access_token=secret',
    responseText: 'x'.repeat(200),
  });
  record(request);
  expect(dispatchError).not.toHaveBeenCalled();

  record(request, { log5XX: true });
  const [error, detail, rule] = dispatchError.mock.calls[0] ?? [];
  const url = 'https://calendar.example/room?access_token=<<CUT>>';
  expect(error).toMatchObject({ message: '[HTTP] 502 Bad Gateway', source: url, stack: '' });
  expect(detail).toMatchObject({ sender: 'api', url, status: 502, headers: { 'x-host': 'h1', date: null } });
  expect(detail.response).toHaveLength(140);
  expect(rule).toEqual({ category: '5XX', tag: 'api', silent: true, log: true });

  // HTTP 200 with an API status of 500 in the body is reported too, and the message names both.
  record({ status: 200, request: createRequest(), data: { status: 500, body: {} } }, { log5XX: true });
  expect(dispatchError.mock.calls[1]?.[0].message).toBe('[API] 500 ([HTTP] 200 OK)');
});

it('records a request even if the error logger throws', () => {
  const failure = new Error('logger');
  // Throws only once, so the second call can receive the report of the failure itself.
  dispatchError.mockImplementationOnce(() => {
    throw failure;
  });
  expect(record({ status: 500 }, { log5XX: true })?.metrics).toHaveProperty('x-unk-h_500');
  // `{ status: 500 }` has no request object, hence the message `No XHR`.
  expect(dispatchError).toHaveBeenLastCalledWith(
    failure,
    expect.objectContaining({ message: '[HTTP] No XHR' }),
    { category: 'api', tag: 'core' },
  );
});

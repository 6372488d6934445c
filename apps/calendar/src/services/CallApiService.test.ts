/*
 * Checks which links count as call rooms, how creating a room succeeds or fails, and which address
 * a call opens. `setUp` replaces the OAuth service with a function that supplies the response, and
 * records counters and emitted links.
 */
import { AxiosError, type AxiosResponse } from 'axios';
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { settings } from '../settings';
import { CallApiService } from './CallApiService';

const room = `${settings.callsUrl}/room/ab-12`;

// One test replaces the global `window`, which must not leak into the others.
afterEach(() => vi.unstubAllGlobals());

function setUp(respond: () => Promise<Partial<AxiosResponse>>) {
  const logger = { send: vi.fn(), sendImmediately: vi.fn() };
  const service = new CallApiService({ request: () => respond() as Promise<AxiosResponse> }, logger);
  const urls: string[] = [];
  // `url` doesn't replay, so this has to subscribe before a test calls `fetch`.
  service.url.subscribe((url) => urls.push(url));
  return { service, logger, urls };
}

/**
 * The fifth argument of `AxiosError` is the response, where `getCall` looks for the failure type.
 */
const rejectWith = (data?: unknown) =>
  Promise.reject(new AxiosError('refused', undefined, undefined, undefined, { data } as AxiosResponse));

// After the prefix, only lowercase letters, digits and hyphens may follow, and at least one of
// them. The line break is refused too, because `$` without the `m` flag matches only at the very
// end.
test.each([
  [room, true],
  [`${room}/`, false],
  [`${room}?a=1`, false],
  [`${room}\n`, false],
  [`${settings.callsUrl}/room/`, false],
  [`${settings.callsUrl}/room/Ab`, false],
  [room.replace('https', 'http'), false],
  ['https://elsewhere.example.com/room/ab-12', false],
  ['', false],
])('%j is a room link: %s', (url, expected) => {
  expect(CallApiService.isCallsQuillonRoomUrl(url)).toBe(expected);
});

test('fetch returns the link of a new room and emits it on url', async () => {
  const { service, logger, urls } = setUp(async () => ({ data: { url: room } }));
  expect(await firstValueFrom(service.fetch())).toBe(room);
  expect(urls).toEqual([room]);
  expect(logger.send).toHaveBeenCalledExactlyOnceWith(['calls', 'resp_type', 'ok']);
});

// The last column lists the expected failure counters. A missing body fails after the request
// itself has succeeded, so no failure is counted there.
test.each([
  ['with a type', () => rejectWith({ type: 'limit' }), [[['calls', 'resp_type', 'limit']]]],
  ['without a type', () => rejectWith('oops'), []],
  ['without an answer', () => Promise.reject(new AxiosError('Network Error')), []],
  ['without a body', async () => ({ data: null }), []],
])('a failure %s resets the link and reaches the caller', async (_name, respond, counters) => {
  const { service, logger, urls } = setUp(respond);
  await expect(firstValueFrom(service.fetch())).rejects.toThrow();
  expect(urls).toEqual(['']);
  expect(logger.sendImmediately.mock.calls).toEqual(counters);
});

test('a call opens in its room, else in a new one', () => {
  const open = vi.fn();
  vi.stubGlobal('window', { open });
  const { service } = setUp(async () => ({}));
  service.callTo([], room);
  service.callTo(['a@example.com', 'b&c@example.com'], room);
  service.callTo(['a@example.com'], 'https://elsewhere.example.com/room/ab-12');
  // The call without people opens nothing. Addresses are encoded one by one, so `&` becomes `%26`
  // while the commas between them stay, and the foreign room is replaced by a new call.
  expect(open.mock.calls.map(([url]) => url)).toEqual([
    `${room}?to=a%40example.com,b%26c%40example.com`,
    `${settings.callsUrl}/call/?to=a%40example.com`,
  ]);
});

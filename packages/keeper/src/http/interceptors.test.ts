/*
 * Checks what the interceptors pass to the page's `coreKeeper.api`, with two axios clients whose
 * adapter answers without a network. The adapter moves the fake clock by 50 ms, so the expected
 * durations are exactly 50. `isOnline` switches it between an answer and a failure and is reset
 * before each test, while the clients keep their interceptors throughout.
 */
import axios, { AxiosError, type AxiosResponse } from 'axios';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { addGQLKeeperInterceptors, addKeeperInterceptors } from './interceptors';

// The fake timers replace `Date`, so they control the measured time too. Vitest moves this call
// above the imports, so the interceptors get the mock.
vi.mock('../platform/perfNow', () => ({ perfNow: () => Date.now() }));

const api = vi.fn();
const request = { status: 200 };
let isOnline = true;

const createClient = () =>
  axios.create({
    adapter: async (config): Promise<AxiosResponse> => {
      vi.advanceTimersByTime(50);
      // The error carries `config`, which holds the start time from which a failure's duration is
      // computed.
      if (!isOnline) throw new AxiosError('Network Error', 'ERR_NETWORK', config, request);
      return { status: 200, statusText: '', headers: {}, data: { status: 403 }, config, request };
    },
  });

const plain = createClient();
addKeeperInterceptors(plain, { log5XX: true });
const graphql = createClient();
addGQLKeeperInterceptors(graphql, ({ data }: AxiosResponse<{ status: number }>) => data.status);

beforeEach(() => {
  isOnline = true;
  vi.useFakeTimers();
  vi.stubGlobal('coreKeeper', { api });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.resetAllMocks();
});

it('reports every response and failure with its duration', async () => {
  const answer = await plain.get('/user');
  expect(answer.status).toBe(200);
  expect(api).toHaveBeenLastCalledWith(answer, { log5XX: true, duration: 50 });

  isOnline = false;
  await expect(plain.get('/user')).rejects.toThrow('Network Error');
  // A failure has no response to pass on, so the request object is reported.
  expect(api).toHaveBeenLastCalledWith(request, { log5XX: true, duration: 50 });
});

it('reports a GraphQL response with the status that toStatus reads from it', async () => {
  const answer = await graphql.post('/graphql');
  // The 403 from the body differs from HTTP 200, so `status` is deleted from the very object that
  // the caller receives.
  expect(answer).not.toHaveProperty('status');
  // The config has no `operationName`, hence `unk` in the URL.
  expect(api).toHaveBeenLastCalledWith(answer, { url: '/graphql/unk', duration: 50, apiStatus: 403 });

  isOnline = false;
  await expect(graphql.post('/graphql')).rejects.toThrow('Network Error');
  // There is no response for `toStatus` to read, so no `apiStatus` is passed.
  expect(api).toHaveBeenLastCalledWith(request, { url: '/graphql/unk', duration: 50 });
});

it('ignores requests of the GraphQL instance that are not GraphQL', async () => {
  expect(await graphql.get('/user')).toHaveProperty('status', 200);
  expect(api).not.toHaveBeenCalled();
});

it('does not affect responses if the page has no keeper or the keeper throws', async () => {
  vi.stubGlobal('coreKeeper', undefined);
  expect(await plain.get('/user')).toHaveProperty('status', 200);

  vi.spyOn(console, 'error').mockReturnValue();
  api.mockImplementation(() => {
    throw new Error('keeper');
  });
  vi.stubGlobal('coreKeeper', { api });
  expect(await plain.get('/user')).toHaveProperty('status', 200);
});

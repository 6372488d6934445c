import axios, { AxiosError, type AxiosResponse } from 'axios';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { addGQLKeeperInterceptors, addKeeperInterceptors } from './interceptors';

vi.mock('../platform/perfNow', () => ({ perfNow: () => Date.now() }));

const api = vi.fn();
const request = { status: 200 };
let isOnline = true;

const createClient = () =>
  axios.create({
    adapter: async (config): Promise<AxiosResponse> => {
      vi.advanceTimersByTime(50);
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

it('hands over every answer and failure with its duration', async () => {
  const answer = await plain.get('/user');
  expect(answer.status).toBe(200);
  expect(api).toHaveBeenLastCalledWith(answer, { log5XX: true, duration: 50 });

  isOnline = false;
  await expect(plain.get('/user')).rejects.toThrow('Network Error');
  expect(api).toHaveBeenLastCalledWith(request, { log5XX: true, duration: 50 });
});

it('gives a GraphQL answer the status of its errors', async () => {
  const answer = await graphql.post('/graphql');
  expect(answer).not.toHaveProperty('status');
  expect(api).toHaveBeenLastCalledWith(answer, { url: '/graphql/unk', duration: 50, apiStatus: 403 });

  isOnline = false;
  await expect(graphql.post('/graphql')).rejects.toThrow('Network Error');
  expect(api).toHaveBeenLastCalledWith(request, { url: '/graphql/unk', duration: 50 });
});

it('leaves other requests of the GraphQL instance alone', async () => {
  expect(await graphql.get('/user')).toHaveProperty('status', 200);
  expect(api).not.toHaveBeenCalled();
});

it('changes no outcome when the page has no keeper, or one that fails', async () => {
  vi.stubGlobal('coreKeeper', undefined);
  expect(await plain.get('/user')).toHaveProperty('status', 200);

  vi.spyOn(console, 'error').mockReturnValue();
  api.mockImplementation(() => {
    throw new Error('keeper');
  });
  vi.stubGlobal('coreKeeper', { api });
  expect(await plain.get('/user')).toHaveProperty('status', 200);
});

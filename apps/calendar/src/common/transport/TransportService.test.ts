/*
 * Checks what the service returns, counts and reports for a response and for a failure. `call`
 * builds a service around fake clients, sends one request, and returns the result with the
 * counters, where `at once` marks those sent through `sendImmediately`.
 */
import type { AxiosInstance } from 'axios';
import { describe, expect, it, vi } from 'vitest';
import { captureException } from '../errorReporter/errorReporter';
import { TransportService } from './TransportService';

vi.mock('../errorReporter/errorReporter', () => ({ captureException: vi.fn() }));

const failure = (status?: number) =>
  Object.assign(new Error('failed'), status === undefined ? {} : { response: { status } });

async function call(prefix: string, outcome: object) {
  const counters: string[] = [];
  const logger = {
    send: (label: unknown) => counters.push(`${label}`),
    sendImmediately: (label: unknown) => counters.push(`${label} at once`),
    sendWithoutQueue: () => {},
    log: { add() {}, error() {} },
  };
  const client = {
    request: () => (outcome instanceof Error ? Promise.reject(outcome) : Promise.resolve(outcome)),
  } as unknown as AxiosInstance;
  // This object has no `request` method. If the service picked the wrong client, the call would
  // throw, be caught as a network error and fail the expectations.
  const unused = {} as AxiosInstance;
  const clients = prefix === 'gql' ? ([unused, client] as const) : ([client, unused] as const);
  return { result: await new TransportService(logger, ...clients).call(prefix, { url: '/' }), counters };
}

describe('TransportService', () => {
  it.each([
    ['calls', { status: 200 }, 200, 'calls_resp_code_200'],
    // The performance metrics have removed the response's own status.
    ['gql', { status: undefined, request: { status: 200 } }, undefined, 'gql_resp_code_200'],
  ])('returns and counts a response of %s', async (prefix, response, status, counter) => {
    const { result, counters } = await call(prefix, response);
    expect(result).toEqual({ response, error: null, status });
    expect(counters).toEqual([counter]);
  });

  // A failure without a response counts as a network error, while a response with status 0 is
  // counted nowhere but still reported. The result's status is 0 even after the 404, which remains
  // in `error.response`.
  it.each([
    ['calls', failure(404), ['calls_resp_code_404']],
    ['gql', failure(), ['gql_network_error at once']],
    ['calls', failure(0), []],
  ])('turns a failure of %s into a value, reported and counted', async (prefix, error, expected) => {
    const { result, counters } = await call(prefix, error);
    expect(result).toEqual({ response: null, error, status: 0 });
    expect(counters).toEqual(expected);
    expect(captureException).toHaveBeenLastCalledWith(error);
  });
});

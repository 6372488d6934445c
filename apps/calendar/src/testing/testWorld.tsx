/*
 * Connects a real Apollo client, with the page's cache and link, to a calendar backend in the same
 * process. The link's transport is replaced by `call`, which records each request, lets the test
 * delay or fail it, and passes it to the backend. Tests steer this through `server` and inspect
 * `requests` and `counters`, while `wrapper` gives rendered components the same client and logger.
 */
import { ApolloClient } from '@apollo/client/core';
import { ApolloProvider } from '@apollo/client/react';
import type { AxiosError, AxiosResponse } from 'axios';
import type { ReactNode } from 'react';
import {
  type CalendarResponse,
  createCalendarBackend,
  type WorldOptions,
} from '../../../../stand-ins/src/calendar';
import { initCache } from '../common/graphql/initCache';
import { initCalendarApiLink } from '../common/graphql/links/initCalendarApiLink';
import type { PageLogger } from '../common/logger/Logger';
import type { TransportRequest, TransportResult } from '../common/transport/TransportService';
import { VantrelProvider } from '../hooks/useVantrel';

export interface GraphQLRequest {
  operationName: string;
  variables: Record<string, unknown>;
  query: string;
}

interface SentRequest extends Omit<GraphQLRequest, 'query'> {
  headers: Record<string, string>;
  signal: AbortSignal;
}

/** Creates the GraphQL client as the page does, but with an in-memory calendar server. */
export function createTestWorld(options?: WorldOptions) {
  const backend = createCalendarBackend(options);
  const requests: SentRequest[] = [];
  const counters: string[] = [];

  // `call` looks these functions up anew for each request, so a test can replace them at any time,
  // even after the client was created.
  const server = {
    /** Runs before each request is processed, so that tests can delay it. If it rejects, there is no response. */
    beforeRequest: async (_request: SentRequest): Promise<unknown> => undefined,
    /** Whether the response gets lost after the server has processed the request. */
    isResponseLost: (_request: SentRequest): boolean => false,
    /** Processes a request on the server and resolves with its response. */
    execute: (request: Partial<GraphQLRequest> & Pick<GraphQLRequest, 'query'>): Promise<CalendarResponse> =>
      backend.execute({ email: '', ...request }),
  };

  async function call(_prefix: string, request: TransportRequest): Promise<TransportResult> {
    const body: GraphQLRequest = JSON.parse(String(request.data));
    const { query, ...operation } = body;
    const signal = request.signal as AbortSignal;
    const sent: SentRequest = { ...operation, headers: request.headers as Record<string, string>, signal };
    // Recorded before any waiting, so the list also contains requests that are later cancelled or
    // lost.
    requests.push(sent);
    // Lets an abort end the waiting below at once. It doesn't stop the backend: a change that is
    // already being processed may still take effect.
    const aborted = new Promise<never>((_resolve, reject) => {
      signal.addEventListener('abort', () => reject(new Error('canceled')));
    });
    try {
      await Promise.race([server.beforeRequest(sent), aborted]);
      const { status, body: data } = await Promise.race([server.execute(body), aborted]);
      // Checked only after `execute`, so the change is stored on the server although the client
      // sees a network error.
      if (server.isResponseLost(sent)) throw new Error('Network Error');
      const response = { status, data, headers: {} } as AxiosResponse<unknown>;
      return { response, error: null, status };
    } catch (error) {
      // Failures are returned as a result with status 0 and no response, not thrown. Errors in a
      // GraphQL body are no failure here and go to the link as a normal response.
      return { response: null, error: error as AxiosError, status: 0 };
    }
  }

  const logger: PageLogger = {
    // Joins the parts of a label, so ['form', 'open'] is stored as "form_open" and a plain string
    // stays as it is. The other methods record nothing.
    send: (label) => counters.push([label].flat().join('_')),
    sendImmediately() {},
    sendWithoutQueue() {},
    sendToZelq() {},
    log: { add() {}, error() {} },
  };
  const client = new ApolloClient({
    devtools: { enabled: false },
    cache: initCache(logger),
    link: initCalendarApiLink({
      source: 'touch',
      auth: { getSdc: async () => {} },
      transport: { call },
      oauth: {} as never,
    }),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <VantrelProvider value={logger}>
      <ApolloProvider client={client}>{children}</ApolloProvider>
    </VantrelProvider>
  );

  return { client, wrapper, requests, counters, server, logger };
}

/*
 * Sends REST documents through the complete link chain and a real Apollo client, with the services
 * behind them faked. Each table row gives a document, its variables, the URL that must be
 * requested and the server's answer. The answer has to come back unchanged, and the recorded OAuth
 * request must be a POST to that URL with the body as JSON text.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client/core';
import {
  QuillonCallsMutation,
  type RestVariables,
  SimpleContactsMutation,
  SmartSuggestsMutation,
  type TypedDocument,
  toQueryParams,
  ZubraContactsGet,
  ZubraContactsSeachMutation,
} from '@quillon/calendar-api';
import type { AxiosResponse } from 'axios';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { OAuthRequestConfig } from '../../oauth/types';
import { initCalendarApiLink } from './initCalendarApiLink';

beforeEach(() => {
  vi.stubGlobal('window', { OAUTH_URL: 'https://oauth', KONVO_API_URL: 'https://konvo' });
});
afterEach(() => vi.unstubAllGlobals());

const person = { sn: 'a@b.c', firstName: 'A', lastName: 'B', friendly: 'A B' };
const contact = { id: '1', display_name: 'A', emails: ['a@b.c'], nick: 'a' };
/**
 * A bare plus sign in a query string is commonly read as a space, so it has to arrive as `%2B`.
 */
const email = 'anna+work@example.com';
const konvoBody = { plovrek: 'token', reqId: '1' };

// An empty parameter is left out: the second row has `email: ''`, and its URL goes from `limit`
// straight to `search`.
it.each<[document: TypedDocument<unknown, never>, variables: object, url: string, answer: object]>([
  [
    SimpleContactsMutation,
    { queryParams: toQueryParams({ limit: 20, simple: true, email }) },
    'https://oauth/api/v1/ab/smart?limit=20&simple=true&email=anna%2Bwork%40example.com',
    { body: { contacts: [contact] } },
  ],
  [
    SmartSuggestsMutation,
    { queryParams: toQueryParams({ limit: 20, email: '', search: 'а б' }) },
    'https://oauth/api/v1/ab/smart/suggest?limit=20&search=%D0%B0%20%D0%B1',
    { body: { contacts: [contact] } },
  ],
  [
    ZubraContactsGet,
    { body: konvoBody },
    'https://konvo/rapi/contacts/get',
    { results: { persons: [person] } },
  ],
  [
    ZubraContactsSeachMutation,
    { body: { ...konvoBody, params: { keyword: 'a' } } },
    'https://konvo/rapi/search',
    { results: { persons: [person] } },
  ],
  [QuillonCallsMutation, {}, 'https://oauth/calls/api/v1/room', { url: 'https://call' }],
])('sends document %# to its server and returns the response', async (mutation, variables, url, answer) => {
  const request = vi.fn(
    async (_config: OAuthRequestConfig) => ({ data: answer, status: 200 }) as AxiosResponse<unknown>,
  );
  // The rejecting `call` makes the test fail if a request takes the cookie route.
  const link = initCalendarApiLink({
    auth: { getSdc: async () => {} },
    transport: { call: () => Promise.reject(new Error('Sent through the wrong transport')) },
    oauth: { request } as never,
  });
  const client = new ApolloClient({ cache: new InMemoryCache(), link, devtools: { enabled: false } });
  // `isOauthRest` selects the REST branch of the link. A row's own `body` overrides the empty one,
  // which is sent as `{}`.
  const all = { isOauthRest: true, body: {}, ...variables } satisfies Partial<RestVariables<object>>;
  const { data } = await client.mutate({ mutation, variables: all as never });
  expect(Object.values(data as object)).toEqual([answer]);
  const { method, clientConfig } = request.mock.calls[0]![0];
  expect([method, clientConfig]).toMatchObject(['POST', { url, data: JSON.stringify(all.body) }]);
});

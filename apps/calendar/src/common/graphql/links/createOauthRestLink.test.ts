/*
 * Sends real mutations through the REST link with a fake OAuth service behind it. The tests
 * compare two ends of the path: the request config that the service receives, and the data that
 * the client returns after the link has reduced the answer to the selected fields.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client/core';
import { gql } from '@quillon/calendar-api';
import type { AxiosResponse } from 'axios';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { OAuthRequestConfig } from '../../oauth/types';
import { createOauthRestLink } from './createOauthRestLink';

type Document = ReturnType<typeof gql<Record<string, unknown>, Record<string, unknown>>>;

/**
 * Answers the mutation with `data` and returns the result together with the config of the first
 * request. The globals on `window` must be stubbed before the call, because the link reads its
 * base URLs when it is created.
 */
async function run(document: string, variables: Record<string, unknown>, data: unknown) {
  const request = vi.fn(
    async (_config: OAuthRequestConfig) => ({ data, status: 200 }) as AxiosResponse<unknown>,
  );
  const link = createOauthRestLink({
    accessToken: 'token',
    getAuthorizationHeader: () => '',
    request,
    fetchToken: async () => {},
    refreshToken: async () => {},
  });
  const client = new ApolloClient({ cache: new InMemoryCache(), link, devtools: { enabled: false } });
  const { data: result } = await client.mutate({ mutation: gql(document) as Document, variables });
  return { result, config: request.mock.calls[0]![0] };
}

/**
 * Puts the code into the body while leaving out the HTTP status, because the default token test
 * reads `data.status`.
 */
const status = (code: number) => ({
  response: { data: { status: code } } as AxiosResponse<unknown>,
  error: null,
});

describe('the REST link', () => {
  beforeEach(() => {
    vi.stubGlobal('window', {
      OAUTH_URL: 'https://api',
      KONVO_API_URL: 'https://konvo',
      CLOUD_URL: 'https://cloud',
    });
  });
  afterEach(() => vi.unstubAllGlobals());

  it('builds the URL from arguments, sends the body, and returns the selected fields', async () => {
    const { result, config } = await run(
      `mutation Contacts($queryParams: Any, $body: Any) {
        contacts(queryParams: $queryParams, body: $body)
          @rest(path: "/ab/smart{args.queryParams}", method: "POST", bodyKey: "body") { body { contacts } count }
      }`,
      { queryParams: '?limit=20', body: { a: 1 } },
      { status: 200, body: { contacts: [{ id: 1 }], more: true } },
    );
    // `count` is selected but absent from the answer, so it becomes null; `more` is present but
    // not selected, so it is dropped.
    expect(result).toEqual({ contacts: { body: { contacts: [{ id: 1 }] }, count: null } });
    expect(config).toMatchObject({
      method: 'POST',
      authorizationType: 'param',
      maxRetry: 3,
      clientConfig: { url: 'https://api/ab/smart?limit=20', data: '{"a":1}' },
    });
    // A body with status 200 is accepted, and one with 403 counts as a rejected token.
    expect([200, 403].map((code) => config.isTokenError?.(status(code)))).toEqual([false, true]);
  });

  it('reads from the file cloud with the token in the header', async () => {
    const { result, config } = await run(
      `mutation List($path: String) {
        files: list(path: $path) @rest(path: "{args.path}", endpoint: "cloud", method: "GET") { list { name } }
      }`,
      { path: '/list/%D0%9A' },
      { list: [{ name: 'a', size: 1 }, { name: 'b' }] },
    );
    // The result is named after the alias `files`, not the field `list`, and the selection is
    // applied to each array item, which removes `size`.
    expect(result).toEqual({ files: { list: [{ name: 'a' }, { name: 'b' }] } });
    expect(config).toMatchObject({
      method: 'GET',
      authorizationType: 'header',
      clientConfig: { url: 'https://cloud/list/%D0%9A', data: undefined },
    });
  });

  it('treats status 401 from the call service as a token error', async () => {
    const { config } = await run(
      'mutation Call { calls @rest(path: "/calls/api/v1/room", method: "POST") { url } }',
      {},
      { url: 'https://call' },
    );
    expect(config.authorizationType).toBe('header');
    // For this path the token test looks at the HTTP status of the thrown error, so a 403 in a
    // body must not trigger it.
    const refused = Object.assign(new Error(), { response: { status: 401 } });
    expect(config.isTokenError?.({ response: null, error: refused as never })).toBe(true);
    expect(config.isTokenError?.(status(403))).toBe(false);
  });
});

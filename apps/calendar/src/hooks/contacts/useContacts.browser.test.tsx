/*
 * Checks which requests `useContacts` sends for the address book and for the messenger, and how
 * their responses and failures reach its state. A fake link stands in for the network: it records
 * each operation and answers by its name. The source and the access token come from the providers
 * around the hook, so each test chooses them when it renders.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client/core';
import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { defer, type Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import type { OAuthService } from '../../common/oauth/types';
import { AppConfigurationProvider, defaultAppConfiguration } from '../../services/appConfiguration';
import { OauthServiceProvider } from '../../services/container';
import { Source } from '../../utils/source';
import { useContacts } from './useContacts';

/**
 * Shared by the tests and emptied before each one, as the assertions depend on the exact number
 * and order of requests.
 */
const sent: [operation: string, variables: Record<string, unknown>][] = [];
let isFailing = false;

beforeEach(() => {
  sent.length = 0;
  isFailing = false;
});

/**
 * The first contact has two addresses and must be listed once for each of them.
 */
const addressBook = {
  Contacts: [{ id: '1', display_name: 'Анна', emails: ['a@example.org', 'b@example.org'], nick: 'a' }],
  SmartSuggestsMutation: [{ id: '2', display_name: 'Вера', email: 'v@example.org', nick: 'v' }],
};

/**
 * Names found in `addressBook` get its contacts; others get a response in the messenger's shape.
 */
const link = new ApolloLink(
  ({ operationName, variables }) =>
    defer(async (): Promise<ApolloLink.Result> => {
      // Recorded before a possible failure, so failed requests are listed too.
      sent.push([operationName!, variables]);
      // The error carries a token in its request, which must not reach the console.
      if (isFailing) throw Object.assign(new Error('Network Error'), { request: { access_token: 'secret' } });
      const contacts = addressBook[operationName as keyof typeof addressBook];
      return {
        data: {
          contacts: contacts
            ? { body: { contacts } }
            : {
                results: {
                  persons: [{ sn: 'k@example.org', firstName: '', lastName: '', friendly: 'Кира' }],
                },
              },
        },
      };
    }) as Observable<ApolloLink.Result>,
);
const client = new ApolloClient({ cache: new InMemoryCache(), devtools: { enabled: false }, link });

const renderContacts = (source: Source, accessToken: string | null = null) =>
  renderHook(() => useContacts('me+1@example.org'), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <AppConfigurationProvider appConfiguration={{ ...defaultAppConfiguration, source }}>
        <OauthServiceProvider value={{ accessToken } as OAuthService}>
          <ApolloProvider client={client}>{children}</ApolloProvider>
        </OauthServiceProvider>
      </AppConfigurationProvider>
    ),
  });

test('the address book lists everybody, and searches once the typing stops', async () => {
  const { result, rerender } = await renderContacts(Source.SUPERAPP);
  const getEmails = () => result.current.state.contacts.map(({ email }) => email).join();
  result.current.search();
  await expect.poll(getEmails).toBe('a@example.org,b@example.org');
  result.current.search('в');
  // A re-render between two keystrokes must not cause two requests.
  await rerender();
  // Replaces the text before the first search is sent, so only one search goes out. Its trailing
  // space is trimmed: `search` holds just the two encoded letters.
  result.current.search('ве ');
  await expect.poll(getEmails).toBe('v@example.org');
  // The plus sign in the address must be sent as `%2B`, since a bare one in a query string can be
  // read as a space.
  expect(sent).toMatchObject([
    [
      'Contacts',
      { isOauthRest: true, queryParams: '?limit=20&simple=true&email=me%2B1%40example.org', body: {} },
    ],
    [
      'SmartSuggestsMutation',
      { queryParams: '?limit=20&email=me%2B1%40example.org&search=%D0%B2%D0%B5', body: {} },
    ],
  ]);
});

test('requests to the messenger contain its token, and none are sent without one', async () => {
  // Neither of the two calls below may send anything. If one did, the exact list at the end would
  // not match.
  const withoutToken = await renderContacts(Source.KONVO_TOUCH);
  withoutToken.result.current.search();
  withoutToken.result.current.search('к');
  const { result } = await renderContacts(Source.KONVO_TOUCH, 'token');
  result.current.search();
  // The first and last names are empty in the response, so the name comes from `friendly`.
  await expect.poll(() => result.current.state.contacts[0]?.name).toBe('Кира');
  // Unlike the address book's search, this one passes the text on with its space.
  result.current.search(' к');
  await vi.waitUntil(() => sent.length === 2);
  expect(sent).toMatchObject([
    ['ZubraContactsGet', { body: { plovrek: 'token', reqId: expect.stringMatching(/^calendar_/) } }],
    ['ZubraContactsSeachMutation', { body: { plovrek: 'token', params: { keyword: ' к' } } }],
  ]);
});

test('a failure is written to the console without the request', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  isFailing = true;
  const { result } = await renderContacts(Source.SUPERAPP);
  result.current.search();
  // Compares the full arguments, so logging the error object next to the message would fail here.
  await expect.poll(() => log.mock.calls).toEqual([['Contacts: Network Error']]);
  expect(result.current.state).toEqual({ contacts: [], loading: false });
  log.mockRestore();
});

/*
 * Checks which source a search uses, what it sends there and how bad responses surface. `setUp`
 * builds the service around a fake OAuth request that resolves with a given body, a real
 * `HubService` and a feature stream under the test's control. The hub matters only in the last
 * test, which has to connect it before it emits a feature change.
 */
import type { AxiosResponse } from 'axios';
import { firstValueFrom, Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import type { OAuthRequestConfig } from '../common/oauth/types';
import { Feature } from '../common/user/features';
import { Source } from '../utils/source';
import { ContactsService } from './ContactsService';
import { HubService } from './HubService';

const addressBook = {
  body: { contacts: [{ id: '1', display_name: 'Анна', email: 'a@example.com', nick: 'ann' }] },
};
const messenger = { results: { persons: [{ sn: 'a@example.com', friendly: 'Анна' }] } };

/**
 * By default the service is outside the messenger and has the suggestions feature, so searches go
 * to the address book.
 */
function setUp({ source = Source.TOUCH, features = [Feature.SMART_SUGGEST], responseBody = {} as unknown }) {
  const request = vi.fn(
    async (_config: OAuthRequestConfig) => ({ data: responseBody }) as AxiosResponse<unknown>,
  );
  const hub = new HubService();
  // Emits only when a test calls `next`, so creating the service doesn't load the hub's list yet.
  // The emitted value is irrelevant, as the service asks `has` instead.
  const changes = new Subject<string[]>();
  const service = new ContactsService(
    'me@example.com',
    { accessToken: 'T', request },
    { features: changes as never, has: (name) => features.includes(name as Feature) },
    hub,
    source,
    'https://messenger.example.com/api',
  );
  return { service, request, hub, changes };
}

const konvo = { source: Source.KONVO_TOUCH, responseBody: messenger };
/**
 * The rest of the id isn't fixed here, so just its prefix is compared.
 */
const reqId = expect.stringMatching(/^calendar_/);

// A single space separates the two sources: the messenger searches for it as typed, while the
// address book trims it to nothing and returns its plain list. For the same reason, ` ann ` is
// sent as `ann`.
test.each([
  ['the messenger list', konvo, '', '/rapi/contacts/get', { plovrek: 'T', reqId }],
  ['a messenger search', konvo, ' ', '/rapi/search', { plovrek: 'T', reqId, params: { keyword: ' ' } }],
  [
    'the address book',
    { responseBody: { body: {} } },
    ' ',
    'api/v1/ab/smart',
    { limit: 20, simple: true, email: 'me@example.com' },
  ],
  [
    'address book suggestions',
    { responseBody: addressBook },
    ' ann ',
    'api/v1/ab/smart/suggest',
    { limit: 20, email: 'me@example.com', search: 'ann' },
  ],
])('contacts come from %s', async (_name, setting, text, endpoint, params) => {
  const { service, request } = setUp(setting);
  const contacts = await firstValueFrom(service.search(text));
  expect(request).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ endpoint, params, method: 'POST', authorizationType: 'param' }),
  );
  // The plain address book row responds without `contacts`, which counts as an empty list.
  expect(contacts.map(({ name }) => name)).toEqual(endpoint === 'api/v1/ab/smart' ? [] : ['Анна']);
});

test('a refused search is a failure, not an empty list', async () => {
  // The request itself succeeds. Without the check of the body's status, the missing `contacts`
  // would read as no matches.
  const { service } = setUp({ responseBody: { status: 403, body: 'token' } });
  await expect(firstValueFrom(service.search('a'))).rejects.toThrow('The token was refused');
});

test('an empty response is an error for the address book, but an empty list for the messenger', async () => {
  await expect(firstValueFrom(setUp({ responseBody: null }).service.search('a'))).rejects.toThrow();
  // The messenger request has no token test and accepts null, whereas the address book needs a
  // `body` to read from.
  expect(await firstValueFrom(setUp({ ...konvo, responseBody: null }).service.search('a'))).toEqual([]);
});

test('isTokenError checks the status in the body and is false without a response', () => {
  const { isTokenError } = setUp({}).service;
  const withBody = (data: unknown) => ({ response: { data } as AxiosResponse, error: null });
  expect(
    [{ status: 401 }, { status: 403 }, { status: 200 }, null].map((body) => isTokenError(withBody(body))),
  ).toEqual([true, true, false, false]);
  expect(isTokenError({ response: null, error: null })).toBe(false);
});

test('without the suggestions feature, the contact list of the legacy front end is searched', async () => {
  const { service, hub, changes, request } = setUp({ features: [] });
  // Does nothing until the service subscribes through `sub`, which swaps in the real handler.
  let deliver = (_name: string, _list: unknown) => {};
  const pub = vi.fn();
  hub.init({
    pub,
    sub: (_name, handler) => {
      deliver = handler;
    },
  });
  // The feature is absent, so this change makes the service request the list.
  changes.next([]);
  expect(pub).toHaveBeenCalledExactlyOnceWith('contacts:get');
  deliver('contacts:loaded', [
    { email: 'anna@example.com', name: 'Анна' },
    { email: 'vera@example.com', name: 'Вера' },
  ]);
  // The list arrived before this search and is replayed to it. Matching ignores case, and the
  // email doubles as the id.
  expect(await firstValueFrom(service.search('ANNA'))).toEqual([
    { id: 'anna@example.com', email: 'anna@example.com', name: 'Анна' },
  ]);
  expect(request).not.toHaveBeenCalled();
});

/*
 * Checks how the page's client starts: where the e-mail comes from, how long the start may wait,
 * and when the stored copy of the cache is restored, saved or deleted. `start` sets up the page's
 * globals and runs the real `initClient` with a transport that records each request. The `stored`
 * map acts as the device's storage and outlives a client, so a second start in the same test finds
 * what the first one saved. Timers are fake, so delayed work happens only when a test advances
 * them.
 */
import { ApolloLocalStateQuery, HiddenCalendarsUserQuery, UserQuery } from '@quillon/calendar-api';
import type { KeyValueStorage } from '@quillon-core/bridge';
import type { AxiosResponse } from 'axios';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { initClient } from './initClient';

vi.mock('core-logger', () => ({ calvoLogger: { error: vi.fn() } }));

const stored = new Map<string, string>();
const store: Pick<KeyValueStorage, 'getItem' | 'setItem' | 'removeItem'> = {
  getItem: async (key) => stored.get(key) ?? null,
  // The map changes during the call itself, not after an await. The test of the hidden page relies
  // on this.
  setItem: async (key, text) => {
    stored.set(key, text);
  },
  removeItem: async (key) => {
    stored.delete(key);
  },
};
// Only `getStorage` is replaced. Vitest moves this call above the declarations, which works
// because `store` isn't read until `getStorage` is called.
vi.mock('@quillon-core/bridge', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getStorage: async () => store,
}));

/**
 * The capital letter in the e-mail matters: the storage key is case-sensitive.
 */
const user = {
  __typename: 'User',
  email: 'Me@mail',
  name: 'Me',
  workingDays: [],
  tutorial: 'COMPLETED',
  features: [],
};
const fullUser = {
  ...user,
  workingTime: { __typename: 'WorkingTime', from: '09:00', to: '18:00' },
  timezone: { __typename: 'Timezone', name: 'UTC', offset: 0 },
};

/** Starts a client. `emails` lists the "X-Email" headers of its requests, `operations` their operation names. */
async function start({
  source = 'touch',
  href = 'https://calendar/',
  isOffline = false,
  pause = Promise.resolve() as Promise<unknown>,
  responseBody = { data: { user: fullUser } } as object,
  hostMessages = ['onAppLoaded', 'HandleAuthError'],
} = {}) {
  vi.stubGlobal('location', { href, search: '' });
  // The bridge gets one empty function per message that the host handles; an empty list means a
  // plain browser.
  vi.stubGlobal('CalendarJsBridge', Object.fromEntries(hostMessages.map((name) => [name, () => {}])));
  const emails: unknown[] = [];
  const operations: string[] = [];
  const client = await initClient({
    source,
    auth: { getSdc: async () => {} },
    transport: {
      async call(_prefix, { headers, data }) {
        // Recorded before the pause, so that a request which is never answered counts too.
        emails.push(headers?.['x-email']);
        operations.push(JSON.parse(String(data)).operationName);
        await pause;
        // A failed request resolves with an error and status 0 instead of rejecting.
        if (isOffline) return { response: null, error: new Error('Network Error') as never, status: 0 };
        const response = { status: 200, data: responseBody, headers: {} };
        return { response: response as unknown as AxiosResponse<unknown>, error: null, status: 200 };
      },
    },
    oauth: {} as never,
    logger: { send() {}, sendImmediately() {}, sendWithoutQueue() {}, log: { add() {}, error() {} } },
  });
  // Reads from the cache alone, so it adds no request to `emails`.
  const readEmail = () => client.readQuery({ query: UserQuery })?.user.email;
  return { client, emails, operations, readEmail };
}

describe('initClient', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    stored.clear();
    // Makes the stubbed globals, such as `location`, available as properties of `window` too.
    vi.stubGlobal('window', globalThis);
    vi.stubGlobal('document', Object.assign(new EventTarget(), { cookie: '', hidden: false }));
    vi.stubGlobal('navigator', { onLine: true, userAgent: '' });
  });
  afterEach(() => {
    vi.useRealTimers();
    // Also brings back the real `setItem` after the tests that make it fail.
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  });

  it('fetches the e-mail with one query, and restores the stored cache at the next start', async () => {
    const { client, emails, readEmail } = await start();
    expect(readEmail()).toBeUndefined();
    await client.query({ query: UserQuery });
    // The temporary client sends the first request, without an e-mail. Its response isn't cached
    // for the second client, so the query here needs a request of its own.
    expect(emails).toEqual(['', 'Me@mail']);
    await vi.advanceTimersByTimeAsync(1000);
    expect([...stored.keys()]).toEqual(['calendar-cache-Me@mail']);

    // Either message alone is enough to recognize a host. The e-mail then comes from the URL, and
    // the start makes no request.
    for (const message of ['onAppLoaded', 'HandleAuthError']) {
      const next = await start({
        source: 'superapp',
        href: 'https://calendar/?email=Me@mail',
        hostMessages: [message],
      });
      expect([next.readEmail(), next.emails], message).toEqual(['Me@mail', []]);
    }
    const other = await start({ source: 'superapp', href: 'https://calendar/?email=me@mail' });
    expect(other.readEmail()).toBeUndefined();
  });

  it('ignores the e-mail in the URL when there is no host, and asks the server instead', async () => {
    // A copy does exist for the e-mail in the URL, so using it would make `readEmail` return a
    // user.
    stored.set('calendar-cache-other@mail', JSON.stringify({ ROOT_QUERY: { user: fullUser } }));
    const { emails, readEmail } = await start({
      source: 'superapp',
      href: 'https://calendar/?source=superapp&email=other@mail',
      hostMessages: [],
    });
    expect([readEmail(), emails]).toEqual([undefined, ['']]);
  });

  it('saves the latest data as soon as the page is hidden', async () => {
    const { client } = await start();
    await client.query({ query: UserQuery });
    Object.assign(document, { hidden: true });
    // No timer is advanced after the query, so the save can't come from the delayed write.
    document.dispatchEvent(new Event('visibilitychange'));
    expect(stored.get('calendar-cache-Me@mail')).toContain('Me@mail');
  });

  it("keeps the user's other fields when a query for some of them is refetched", async () => {
    const { client, readEmail } = await start();
    await client.query({ query: UserQuery });
    // The response contains the whole user, but only the fields selected by this query are
    // written. With Apollo Client's default policy for refetches, the merge function wouldn't get
    // the stored fields, and the e-mail would be lost.
    await client.watchQuery({ query: HiddenCalendarsUserQuery }).refetch();
    expect(readEmail()).toBe('Me@mail');
  });

  it("doesn't restore events that are no longer in any list", async () => {
    const event = (uid: string) => ({ __typename: 'Event', uid });
    const copy = {
      ROOT_QUERY: { events: [{ __ref: 'listed' }] },
      listed: event('listed'),
      old: event('old'),
    };
    stored.set('calendar-cache-Me@mail', JSON.stringify(copy));
    const { client } = await start();
    // Nothing refers to `old`, so it is dropped, while `listed` is kept by its reference in the
    // events list.
    expect(Object.keys(client.cache.extract() as object).sort()).toEqual(['ROOT_QUERY', 'listed']);
  });

  it('drops the marks of saves that the previous page had in progress, and keeps the active calendar', async () => {
    const ROOT_QUERY = {
      activeCalendarUid: 'work',
      updatedEventIntervals: [{ uid: 'e', calendarUid: 'work' }],
    };
    stored.set('calendar-cache-Me@mail', JSON.stringify({ ROOT_QUERY }));
    const { client } = await start();
    expect(client.readQuery({ query: ApolloLocalStateQuery })).toEqual({
      activeCalendarUid: 'work',
      updatedEventIntervals: [],
    });
  });

  // The host handles `HandleAuthError` here, so "superapp" may be waiting for a login and has no
  // time limit. For the other two, the 10 s delay wins the race.
  it.each([
    ['touch', true],
    ['konvo_desktop', true],
    ['superapp', false],
  ])(
    'opened from "%s", starts without a user if the server does not respond in 10 s: %s',
    async (source, starts) => {
      const onStart = vi.fn();
      start({ source, pause: new Promise(() => {}) }).then(onStart);
      // 1 ms before the limit. The further minute shows that "superapp" is still waiting, not just
      // slower.
      await vi.advanceTimersByTimeAsync(9999);
      expect(onStart).not.toHaveBeenCalled();
      await vi.advanceTimersByTimeAsync(60_000);
      expect(onStart).toHaveBeenCalledTimes(starts ? 1 : 0);
    },
  );

  it("doesn't create a new user when the server responds after the timeout", async () => {
    // The response comes at 11 s, 1 s after the client has given up. The clock then runs to 12 s,
    // so any follow-up request would have been recorded.
    const pause = new Promise((resolve) => setTimeout(resolve, 11_000));
    const starting = start({ pause, responseBody: { errors: [{ message: 'user not exists' }] } });
    await vi.advanceTimersByTimeAsync(12_000);
    expect((await starting).operations).toEqual(['UserQuery']);
  });

  it('neither reads nor writes a stored copy if the user is unknown', async () => {
    const copy = JSON.stringify({ ROOT_QUERY: { user: fullUser } });
    // This is the key that an empty e-mail would give.
    stored.set('calendar-cache-', copy);
    const { client, readEmail } = await start({ isOffline: true });
    expect(readEmail()).toBeUndefined();
    // Gives the cache something to save, so the unchanged copy shows that saving is off.
    client.writeQuery({ query: UserQuery, data: { user: fullUser as never } });
    await vi.advanceTimersByTimeAsync(1000);
    expect([...stored]).toEqual([['calendar-cache-', copy]]);
  });

  // The first copy is cut off; the other two are valid JSON, but not an object with records.
  it.each(['{"ROOT_QUERY":', '"text"', '[1]'])(
    'starts with an empty cache if the stored copy is %s, and overwrites it',
    async (copy) => {
      const key = 'calendar-cache-Me@mail';
      stored.set(key, copy);
      const { client, readEmail } = await start();
      // The unusable copy is already gone after the start, before there is new data to save.
      expect([readEmail(), stored.has(key)]).toEqual([undefined, false]);
      await client.query({ query: UserQuery });
      await vi.advanceTimersByTimeAsync(1000);
      expect(stored.get(key)).toContain('Me@mail');
    },
  );

  it.each([
    [
      'a full browser storage',
      async () => {
        throw new Error('quota');
      },
    ],
    [
      'a host whose method throws',
      () => {
        // Throws before there is a promise, unlike the case above, so handling only a rejected
        // promise wouldn't catch it.
        throw new Error('too long');
      },
    ],
  ])('deletes the old copy when %s rejects the new one, and keeps working', async (_, failWrite) => {
    const key = 'calendar-cache-Me@mail';
    stored.set(key, '{}');
    const { client, readEmail } = await start();
    // Replaced after the start, so that only the save of the new data fails.
    vi.spyOn(store, 'setItem').mockImplementation(failWrite);
    await client.query({ query: UserQuery });
    await vi.advanceTimersByTimeAsync(1000);
    // The user is still in memory, but the outdated copy is gone and can't be restored at the next
    // start.
    expect([readEmail(), stored.has(key)]).toEqual(['Me@mail', false]);
  });
});

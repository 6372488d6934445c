/*
 * Drives push managers against a simulated page that provides the host's methods, a push service
 * and a settings server. Tests change accounts through `forEmail(...).set` and then compare three
 * things that must agree: the state the manager shows, the records last sent to the server, and
 * the browser's subscription. Several managers on one `TestPage` act as several open pages, or as
 * a page that is opened again. Many tests replace a host method for one call to make it slow,
 * failing or silent.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { clientTimeZone } from './clientTimeZone';
import { LogStoreKind } from './logging/LogStore';
import { initClientLogging, logger } from './logging/logger';
import { releasePendingHits } from './logging/metrics';
import { PushAPIMode } from './options';
import { ACCOUNTS, firebase, gcm, receive, TestPage } from './testPage';

// Vitest hoists these calls above the imports, so the code under test gets the local module
// wherever it imports Firebase.
vi.mock('@firebase/app', () => import('../../../stand-ins/src/push/firebase'));
vi.mock('@firebase/messaging', () => import('../../../stand-ins/src/push/firebase'));

const [FIRST, SECOND] = ACCOUNTS;
/**
 * Storage key for the time of the last token update, in seconds since the epoch.
 */
const TOKEN_TIME = 'last-firebase-token-update';

initClientLogging('client@1.1.2', LogStoreKind.Memory);
releasePendingHits();

afterEach(() => {
  // Some tests fake `setTimeout`. If it stayed faked, the real delays that other tests wait for
  // would never end.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The last entry replaces the whole `api` object, so nothing but the mode is left of the Firebase
 * settings.
 */
const transports = [
  ['GCM', gcm],
  ['Firebase', firebase],
  ['Firebase (no project key)', { ...firebase, api: { mode: PushAPIMode.Firebase } }],
] as const;

it.each(transports)(
  'switches accounts on and off one by one over a %s subscription',
  async (_name, config) => {
    const page = new TestPage('default');
    const manager = page.createManager(config);
    await manager.updateAll();
    await manager.forEmail(FIRST).set({ active: true });
    expect(page.hits.slice(-1)).toEqual([
      ['push_toggle', { dwh: { active: true, prev_permission_status: 'default' }, email: FIRST }],
    ]);
    // A precision of -1 allows a difference of less than 5 seconds.
    expect(Number(localStorage.getItem(TOKEN_TIME))).toBeCloseTo(Date.now() / 1000, -1);
    await manager.forEmail(SECOND).set({ active: true });
    // Status 0 means on and -1 means off. A request lists all accounts that are on, not just the
    // changed one, so FIRST has to appear again.
    expect(page.lastSent).toEqual([
      [FIRST, 0],
      [SECOND, 0],
    ]);

    await manager.forEmail(FIRST).set({ active: false });
    // An account is switched off by leaving it out while others remain. The browser's subscription
    // is shared, so it must survive for SECOND.
    expect(page.lastSent).toEqual([[SECOND, 0]]);
    expect(await page.pushManager.getSubscription()).not.toBeNull();
    // A new manager has nothing in memory, so this shows that the state can be loaded again.
    const reopened = page.createManager(config);
    await reopened.updateAll();
    expect(ACCOUNTS.map((email) => reopened.forEmail(email).data.active)).toEqual([false, true]);

    // The host may spell an address differently from the account list.
    await manager.forEmail(SECOND.toUpperCase()).set({ active: false });
    // With no account left on, a single record with status -1 is sent. It names FIRST, although
    // SECOND was the one switched off. After that the browser's subscription is gone too.
    expect(page.lastSent).toEqual([[FIRST, -1]]);
    expect(await page.pushManager.getSubscription()).toBeNull();
  },
);

it.each(transports)(
  'never asks for the permission in order to switch %s pushes off',
  async (_name, config) => {
    const page = new TestPage('default');
    const manager = page.createManager(config);
    await manager.updateAll();
    // The permission is still undecided, so there can't be a subscription to end, and neither the
    // user nor the server should be bothered.
    await manager.unsubscribeAll();
    expect(page.requestPermission).not.toHaveBeenCalled();
    expect(page.sent).toEqual([]);
  },
);

it('shows pushes as off if the user has denied the permission', async () => {
  const page = new TestPage('denied');
  const subscription = page.createManager().forCurrentEmail();
  await expect(subscription.set({ active: true })).rejects.toThrow('Permission denied');
  expect(subscription.data.active).toBe(false);
});

// The pauses relate to the 50 ms that the server takes for the first change: 30 ms falls within
// that request, 70 ms after it.
it.each([
  ['at once', 0],
  ['while the server responds', 30],
  ['while the browser is unsubscribing', 70],
])('applies the last of several changes that are made %s', async (_when, pause) => {
  const page = new TestPage();
  const subscription = page.createManager().forCurrentEmail();
  const { setSubscriptionSettings: send } = page.hostMethods;
  // Keeps the original handler, so that the delayed version still stores what it receives.
  const save = send.getMockImplementation()!;
  const wait = (delay: number) => new Promise((resolve) => setTimeout(resolve, delay));
  // The rounds share one subscription, so each starts where the last one ended: off, off, on, on.
  // Together they cover changes that end in the starting state and changes that don't.
  for (const changes of [[true, false], [true], [false, true], [false]]) {
    // The server is slow to process the first change, so later ones could overtake it.
    send.mockImplementationOnce((list) => wait(50).then(() => save(list)));
    const running: Promise<void>[] = [];
    for (const active of changes) {
      if (running.length > 0) await wait(pause);
      running.push(subscription.set({ active }));
      // The new state must show at once, before the promise settles.
      expect(subscription.data.active).toBe(active);
    }
    await Promise.all(running);
    const last = changes[changes.length - 1];
    expect(subscription.data.active).toBe(last);
    expect(page.lastSent).toEqual([[FIRST, last ? 0 : -1]]);
    const stored = await page.pushManager.getSubscription();
    // The last part of the endpoint is the token, so the browser must hold the very subscription
    // that the server was told about. Without a subscription both sides are undefined.
    expect(stored?.endpoint.split('/').pop()).toBe(last ? page.sent.at(-1)?.[0]?.token : undefined);
  }
});

it('keeps the changes of other pages, including concurrent ones', async () => {
  const page = new TestPage();
  // Two managers that don't share memory, like two open pages.
  const [firstManager, secondManager] = [page.createManager(), page.createManager()];
  for (const manager of [firstManager, secondManager]) await manager.updateAll();
  await firstManager.forEmail(FIRST).set({ active: true, filter: { folders: [5] } });
  await secondManager.forEmail(SECOND).set({ active: true });
  // This manager loaded FIRST before the other one switched it on. Sending its outdated copy would
  // switch FIRST off and lose the folders.
  await secondManager.forEmail(FIRST).set({ filter: { time: '9-18' } });
  expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
  expect(secondManager.forEmail(FIRST).data).toMatchObject({
    active: true,
    filter: { folders: [5], time: '9-18' },
  });

  // Each page switches off one account at the same time. If either worked from an old state, it
  // would send the other account as still on and the subscription would remain.
  await Promise.all([
    firstManager.forEmail(FIRST).set({ active: false }),
    secondManager.forEmail(SECOND).set({ active: false }),
  ]);
  expect(await page.pushManager.getSubscription()).toBeNull();
  await Promise.all([
    firstManager.forEmail(FIRST).set({ active: true }),
    secondManager.forEmail(SECOND).set({ active: true }),
  ]);
  expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
});

it('keeps the pushes of an account that signed in while the page was open', async () => {
  const page = new TestPage();
  page.accounts = [FIRST];
  const manager = page.createManager();
  await manager.updateAll();
  page.accounts = ACCOUNTS;
  await page.createManager().forEmail(SECOND).set({ active: true });

  // This manager was loaded when FIRST was the sole account. Updating its token must still include
  // SECOND, which another page switched on, and must not switch FIRST on.
  await manager.forEmail(FIRST).updateToken();
  expect(page.lastSent).toEqual([[SECOND, 0]]);
  await manager.forEmail(FIRST).set({ active: true });
  expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
  await manager.forEmail(FIRST).set({ active: false });
  expect(page.lastSent).toEqual([[SECOND, 0]]);
});

it('shows the state on the server after a change that failed or timed out', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  const active = () => ACCOUNTS.map((email) => manager.forEmail(email).data.active);
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  // Rejects one call and stores nothing, so the server still has both accounts on and the display
  // has to return to that.
  page.hostMethods.setSubscriptionSettings.mockRejectedValueOnce(new Error('no server'));
  await expect(manager.forEmail(FIRST).set({ active: false })).rejects.toThrow('no server');
  expect(active()).toEqual([true, true]);
  page.hostMethods.setSubscriptionSettings.mockRejectedValueOnce(new Error('no server'));
  await expect(manager.unsubscribeAll()).rejects.toThrow('no server');
  expect(active()).toEqual([true, true]);

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  page.hostMethods.setSubscriptionSettings.mockReturnValueOnce(new Promise(() => {}));
  // The assertion is attached right away, because the promise rejects while the clock is being
  // advanced and would otherwise count as unhandled.
  const unanswered = expect(manager.forEmail(FIRST).set({ active: false })).rejects.toThrow('timed out');
  const next = manager.forEmail(SECOND).set({ active: false });
  // Two activations, two rejected changes and the unanswered one make five calls. The clock may
  // move on once that fifth call has been made.
  await vi.waitFor(() => expect(page.hostMethods.setSubscriptionSettings).toHaveBeenCalledTimes(5));
  await vi.advanceTimersByTimeAsync(60_000);
  await unanswered;
  await next;
  // The unanswered change is undone, while the one waiting behind it still goes through.
  expect(active()).toEqual([true, false]);
  expect(page.lastSent).toEqual([[FIRST, 0]]);
});

it('shows the state on the server after a change whose response was lost', async () => {
  const page = new TestPage();
  const subscription = page.createManager().forCurrentEmail();
  const { setSubscriptionSettings: send } = page.hostMethods;
  const save = send.getMockImplementation()!;
  for (const active of [true, false]) {
    // Saves first and fails afterwards, so the server has the new state although the caller sees
    // an error. Falling back to the previous state would be wrong here.
    send.mockImplementationOnce(async (list) => {
      await save(list);
      throw new Error('connection lost');
    });
    await expect(subscription.set({ active })).rejects.toThrow('connection lost');
    expect(subscription.data.active).toBe(active);
  }
});

it.each([
  ['fails to load with status 403', () => Promise.reject({ status: 403 })],
  ['never loads', () => new Promise(() => {})],
  ['has an unexpected format', () => Promise.resolve({ body: 'sign in' })],
])('changes an account while the state of another %s, which then stays as it was', async (_how, fail) => {
  const page = new TestPage();
  const filter = { folders: [5], time: '' };
  await page.createManager().forEmail(SECOND).set({ active: true, filter });

  const { getSubscriptionSettings: get } = page.hostMethods;
  const find = get.getMockImplementation()!;
  const read = vi.fn(fail);
  // Fails each read of SECOND, while other accounts are still answered normally.
  get.mockImplementation((application, email, token) =>
    email === SECOND ? read() : find(application, email, token),
  );
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const reopened = page.createManager();
  for (const active of [true, false]) {
    // Forgets the reads of the previous round. Otherwise the wait below would end at once and the
    // clock would advance before this round's read has begun.
    read.mockClear();
    const change = reopened.forEmail(FIRST).set({ active });
    await vi.waitFor(() => expect(read).toHaveBeenCalled());
    // Gives the read that never loads enough time to be abandoned.
    await vi.advanceTimersByTimeAsync(10_000);
    await change;
  }
  expect(page.lastSent).toEqual([[SECOND, 0]]);
  // `reopened` never manages to read SECOND, so this state must come from what the page kept from
  // the earlier manager.
  expect(reopened.forEmail(SECOND).data).toEqual({ email: SECOND, active: true, filter });
  expect(await page.pushManager.getSubscription()).not.toBeNull();
});

it('keeps the pushes of an account that is missing from the account list', async () => {
  const page = new TestPage();
  page.accounts = [FIRST];
  const manager = page.createManager();
  for (const email of [SECOND, FIRST]) await manager.forEmail(email).set({ active: true });
  // SECOND is not in the account list, yet it must stay in the request when FIRST is added.
  expect(page.lastSent).toEqual([SECOND, FIRST].map((email) => [email, 0]));
});

it('keeps the pushes of a signed-out account off when another account is changed', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  page.accounts = [FIRST];
  const { getSubscriptionSettings: get } = page.hostMethods;
  const find = get.getMockImplementation()!;
  get.mockImplementation((application, email, token) =>
    email === SECOND ? Promise.reject({ status: 401 }) : find(application, email, token),
  );
  await manager.forEmail(FIRST).set({ filter: { folders: [5] } });
  // Status 401 is treated as signed out, so SECOND drops out of the request. A 403, by contrast,
  // keeps the last known state.
  expect(page.lastSent).toEqual([[FIRST, 0]]);
});

it('rejects a change if another account cannot be read and has no known state', async () => {
  const page = new TestPage();
  for (const email of ACCOUNTS) await page.createManager().forEmail(email).set({ active: true });
  page.accounts = [FIRST];
  // Loading while FIRST is the sole account discards what the page knew about SECOND. The failing
  // reads below then have no earlier state to fall back on.
  await page.createManager().updateAll();
  page.accounts = ACCOUNTS;
  const { getSubscriptionSettings: get } = page.hostMethods;
  const find = get.getMockImplementation()!;
  const read = vi.fn(async (): Promise<unknown> => ({ body: null }));
  get.mockImplementation((application, email, token) =>
    email === SECOND ? read() : find(application, email, token),
  );
  for (const fail of [() => Promise.reject({ status: 403 }), async () => ({ body: 'sign in' })]) {
    read.mockImplementationOnce(fail);
    const change = page.createManager().forEmail(FIRST).set({ active: false });
    await expect(change).rejects.toThrow('cannot be read');
  }
  // The two requests are the activations from the start, so neither rejected change reached the
  // server. Sending without SECOND would have switched its pushes off unnoticed.
  expect(page.sent).toHaveLength(2);

  // An empty response means that the server has no settings for the account.
  await page.createManager().forEmail(FIRST).set({ active: false });
  expect(page.lastSent).toEqual([[FIRST, -1]]);
});

it.each([
  ['full', (fail: () => never) => vi.spyOn(Storage.prototype, 'setItem').mockImplementation(fail)],
  ['inaccessible', (fail: () => never) => vi.spyOn(window, 'localStorage', 'get').mockImplementation(fail)],
])('keeps the state of an unreadable account while the storage is %s', async (_how, breakStorage) => {
  const page = new TestPage();
  const manager = page.createManager();
  await manager.forEmail(FIRST).set({ active: true });
  // A real browser doesn't need the page's storage for its subscription.
  const subscription = await page.pushManager.getSubscription();
  // Uses the subscription obtained before the storage breaks, so that the failure affects the
  // manager and not the simulated browser.
  vi.spyOn(page.pushManager, 'getSubscription').mockResolvedValue(subscription);
  breakStorage(() => {
    throw new Error('no storage');
  });
  const { getSubscriptionSettings: get } = page.hostMethods;
  const find = get.getMockImplementation()!;
  // With the storage failing, the manager's memory has to supply the state of SECOND. It must
  // follow the latest change: on in the first round, off in the second.
  for (const active of [true, false]) {
    await manager.forEmail(SECOND).set({ active });
    get.mockImplementation((application, email, token) =>
      email === SECOND ? Promise.reject({ status: 403 }) : find(application, email, token),
    );
    await manager.forEmail(FIRST).set({ filter: { folders: [5] } });
    expect(page.lastSent).toEqual(active ? ACCOUNTS.map((email) => [email, 0]) : [[FIRST, 0]]);
    // Makes SECOND readable again, so the next round can change it.
    get.mockImplementation(find);
  }
});

it('ignores the late response to a read from before a change', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  const { getSubscriptionSettings: get } = page.hostMethods;
  // Requests list the accounts in order, so index 1 is the record of SECOND while it was still on.
  const old = page.sent.at(-1)?.[1];
  get.mockRejectedValueOnce(new Error('no server'));
  // The first read rejects and makes the change fail, while this one goes on and delivers the old
  // record 200 ms later. By then SECOND has been switched off, and the old record must not switch
  // it on again.
  get.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 200, { body: old })));
  await expect(manager.forEmail(FIRST).set({ active: false })).rejects.toThrow('no server');
  await manager.forEmail(SECOND).set({ active: false });
  // Waits longer than the 200 ms, so the late response has arrived before the check.
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(manager.forEmail(SECOND).data.active).toBe(false);
});

it.each(transports)(
  'times out if the browser never responds, over a %s subscription',
  async (_name, config) => {
    const page = new TestPage();
    const [firstManager, secondManager] = [page.createManager(config), page.createManager(config)];
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    // Just the first call hangs. Later calls subscribe normally.
    const subscribe = vi.spyOn(page.pushManager, 'subscribe').mockReturnValueOnce(new Promise(() => {}));
    // Turning the rejection into text handles it immediately, even though the result is read much
    // later.
    const pendingChange = firstManager.forEmail(FIRST).set({ active: true }).catch(String);
    await vi.waitFor(() => expect(subscribe).toHaveBeenCalled());
    // This change from another page must complete too, even though the first page's change is
    // stuck at the browser.
    const other = secondManager.forEmail(SECOND).set({ active: true });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await pendingChange).toContain('timed out');
    await other;
    vi.useRealTimers();
    // A change that timed out must not block later ones of the same account, nor may it undo what
    // the other page did meanwhile.
    await firstManager.forEmail(FIRST).set({ active: true });
    expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
  },
);

it('shows no pushes once the user has withdrawn the permission', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  page.permit('denied');
  // Ends the subscription by hand to match a withdrawn permission, because the manager isn't told
  // about either.
  await (await page.pushManager.getSubscription())?.unsubscribe();
  await manager.forEmail(FIRST).set({ active: false });
  // Changing FIRST must also reveal that SECOND no longer gets pushes, although nobody switched it
  // off.
  expect(manager.countActive()).toBe(0);
  await expect(manager.forEmail(SECOND).set({ active: true })).rejects.toThrow('Permission denied');
  expect(manager.countActive()).toBe(0);
});

it('changes part of a filter, and sends a record in the format of the server', async () => {
  const page = new TestPage();
  const manager = page.createManager({ ...gcm, locale: 'ru', clientName: 'Portal' });
  const subscription = manager.forCurrentEmail();
  await subscription.set({ active: true, filter: { folders: [5] } });
  await subscription.set({ filter: { time: '9-18' } });
  const [token] = page.server.keys();
  // The second change set nothing but the time, yet its request holds the complete record with the
  // folders of the first. A partial record would lose them.
  expect(page.sent[1]).toEqual([
    {
      token,
      platform: 'webpush',
      status: 0,
      account: FIRST,
      application: 'portal',
      settings: {
        webpush_keys: { p256dh: 'public', auth: 'secret' },
        capabilities: {
          can_mail: {
            Filter: { Folder: { filterList: [5], enabled: true } },
            PushDeliveryTimeRange: '9-18',
          },
          chrome_mode: 1,
        },
        badge: { status: false },
        ClientTimeZone: clientTimeZone(),
        device_id: token,
        client: { lang: 'ru', name: 'Portal', type: 'Smartphone' },
      },
    },
  ]);
  const reopened = page.createManager();
  await reopened.updateAll();
  expect(reopened.forCurrentEmail().data).toEqual({
    email: FIRST,
    active: true,
    filter: { folders: [5], time: '9-18' },
  });
  // The token identifies the subscription, so it must not end up in the log.
  expect(JSON.stringify(await logger().getAllEntries())).not.toContain(token);
});

it('rejects if the server fails, and ignores responses that are older than a change', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  const subscription = manager.forCurrentEmail();
  await subscription.set({ active: true });
  page.hostMethods.getSubscriptionSettings.mockRejectedValueOnce(new Error('no server'));
  await expect(manager.updateAll()).rejects.toThrow('no server');

  const [records] = page.sent;
  // The change completes while the read is still under way, so the response describes a state
  // older than the change and has to be ignored.
  page.hostMethods.getSubscriptionSettings.mockImplementationOnce(async () => {
    await subscription.set({ active: false });
    return { body: records?.[0] };
  });
  await subscription.fetch();
  expect(subscription.data.active).toBe(false);

  await subscription.set({ active: true });
  // The opposite case: nothing changes during this read, so its "off" is newer than the local "on"
  // and must be taken over.
  const off = { body: { ...records?.[0], status: -1 } };
  page.hostMethods.getSubscriptionSettings.mockResolvedValueOnce(off);
  await subscription.fetch();
  expect(subscription.data.active).toBe(false);
});

// `getTimezoneOffset` is positive west of Greenwich, so the sign is reversed: -330 minutes is 5
// hours and 30 minutes ahead, "+0530". An offset of 0 gets a minus sign.
it.each([
  [-180, 'GMT+0300'],
  [0, 'GMT-0000'],
  [300, 'GMT-0500'],
  [-330, 'GMT+0530'],
  [210, 'GMT-0330'],
])('names the time zone of offset %i %s', (offset, label) => {
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  expect(clientTimeZone()).toBe(label);
});

it('renews the token only once, even if several pages find it due', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  const [oldToken] = page.server.keys();
  // A time in 1970, so the renewal is due.
  localStorage.setItem(TOKEN_TIME, '1000');
  // Creating a manager with an update interval is enough to start the check. The three of them
  // compete like three pages opened together.
  for (let index = 0; index < 3; index++) page.createManager(gcm, { tokenUpdateInterval: 60 });
  await vi.waitFor(() => expect(page.countHits('push_managed_token')).toBe(3));
  // All three managers finish the check, but just one may renew. The requests are then the two
  // activations plus one renewal, which is the three expected next.
  expect(page.countHits('push_updated_ls_value')).toBe(1);
  expect(page.sent).toHaveLength(3);
  // The renewal must move both accounts to the new token in one request. An account left out would
  // stay without pushes.
  expect(page.sent[2]?.map(({ account, status }) => [account, status])).toEqual(
    ACCOUNTS.map((email) => [email, 0]),
  );
  expect(page.sent[2]?.[0]?.token).not.toBe(oldToken);
});

it.each([
  ['the push service', (page: TestPage) => vi.spyOn(page.pushManager, 'subscribe')],
  ['the push settings server', (page: TestPage) => page.hostMethods.setSubscriptionSettings],
])('finds the accounts again after a token renewal has failed at %s', async (_name, spyOnStep) => {
  const page = new TestPage();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  localStorage.setItem(TOKEN_TIME, '1000');
  // Fails one time, so the next attempt, made by the reopened page, can succeed.
  vi.mocked(spyOnStep(page)).mockRejectedValueOnce(new Error('offline'));
  page.createManager(gcm, { tokenUpdateInterval: 60 });
  await vi.waitFor(() => expect(page.countHits('push_pusherror_managed_token')).toBe(1));

  const reopened = page.createManager(gcm, { tokenUpdateInterval: 60 });
  await reopened.updateAll();
  // The failed renewal may have left the old token unusable. Both accounts must still be known as
  // on, or the retry would have nothing to move to a new token.
  expect(reopened.countActive()).toBe(2);
  await vi.waitFor(() => expect(page.countHits('push_managed_token')).toBe(1));
  expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
  await reopened.forEmail(SECOND).set({ active: false });
  const later = page.createManager();
  await later.updateAll();
  expect(ACCOUNTS.map((email) => later.forEmail(email).data.active)).toEqual([true, false]);
});

it.each([
  ['0', 'now'],
  ['1000', '0'],
])('does not renew the token without pushes: the stored time %s becomes %s', async (stored, expected) => {
  const page = new TestPage();
  localStorage.setItem(TOKEN_TIME, stored);
  page.createManager(gcm, { tokenUpdateInterval: 60 });
  await vi.waitFor(() => expect(page.countHits('push_managed_token')).toBe(1));
  const time = localStorage.getItem(TOKEN_TIME);
  // The exact time can't be predicted, so anything within 10 seconds of the present counts as
  // "now". A stored 0 is replaced by the current time, and an overdue time is reset to 0.
  expect(Math.abs(Number(time) - Date.now() / 1000) < 10 ? 'now' : time).toBe(expected);
  expect(page.sent).toEqual([]);
});

it('passes push actions from the worker to the handlers that support them', async () => {
  const page = new TestPage();
  const manager = page.createManager();
  const opened = vi.fn();
  // Registered first on purpose: its error must not keep the next handler from running.
  manager.one('open', () => {
    throw new Error('broken handler');
  });
  manager.one('open', opened);
  const request = { type: 'push-action-request', pushType: 'mail', responseToken: 't' };
  receive({ ...request, action: 'open' });
  // Plain objects inherit a member of this name, so a careless lookup of handlers would report it
  // as supported.
  receive({ ...request, action: 'constructor' });
  // The handlers belong to FIRST, the current account, so the same action is unsupported for
  // SECOND.
  receive({ ...request, action: 'open', email: SECOND });
  await vi.waitFor(() => expect(page.posted.map(({ support }) => support)).toEqual([true, false, false]));
  expect(page.posted[0]).toMatchObject({ type: 'push-action-response', responseToken: 't', email: FIRST });

  const push = { type: 'push-action', pushType: 'mail', action: 'open', pushContext: { folder: 1 } };
  receive({ ...push, protocol: 'other' });
  // Neither a question about support nor a push with another protocol may run a handler.
  expect(opened).not.toHaveBeenCalled();
  receive(push);
  receive(push);
  // The push arrived twice, but a handler added with `one` runs a single time, and it receives
  // just the push's context.
  expect(opened.mock.calls).toEqual([[{ folder: 1 }]]);
});

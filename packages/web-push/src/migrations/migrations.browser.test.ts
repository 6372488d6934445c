/*
 * Drives whole push migrations through the managers of a `TestPage` and checks what reaches the
 * push settings server, the project's RPC API, the counters and the browser's storage. Most tests
 * first switch accounts on with a manager in the old mode, then create one with migration options
 * and call `migrate`. A further manager on the same page plays a later page or a second tab, so
 * whatever it knows must come from storage or the server. Interruptions are simulated by letting
 * single calls of a host method or of `subscribe` fail.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LogStoreKind } from '../logging/LogStore';
import { initClientLogging } from '../logging/logger';
import { releasePendingHits } from '../logging/metrics';
import { PushAPIMode, type PushMigrationConfig, PushMigrationType, type SWBoxOptions } from '../options';
import { LegacyStorage } from '../storage/LegacyStorage';
import { ModernStorage } from '../storage/ModernStorage';
import { ACCOUNTS, firebase, gcm, TestPage } from '../testPage';

// Vitest hoists these calls above the imports, so the code under test gets the local fake for both
// Firebase packages although the calls come later.
vi.mock('@firebase/app', () => import('../../../../stand-ins/src/push/firebase'));
vi.mock('@firebase/messaging', () => import('../../../../stand-ins/src/push/firebase'));

/**
 * Fixed numbers below, such as 2 active accounts or 4 RPC calls, hold only while ACCOUNTS consists
 * of exactly these two.
 */
const [FIRST, SECOND] = ACCOUNTS;

let page: TestPage;

beforeEach(() => {
  page = new TestPage();
  initClientLogging('client@1.1.2', LogStoreKind.Memory);
  releasePendingHits();
});
afterEach(() => vi.restoreAllMocks());

/**
 * For each moved account, `flags` leads to two RPC calls: one that switches on index 3 and one
 * that removes 1 and 2 together. Tag `t1` is stored and `t0` cleared once the migration has been
 * applied.
 */
const toFirebase: PushMigrationConfig = {
  type: PushMigrationType.GCMToFirebase,
  fromConfig: gcm,
  tag: { add: 't1', remove: 't0' },
  flags: { add: 3, remove: [1, 2] },
};

/**
 * `config` is the transport that the page uses now, while each migration names the old one in
 * `fromConfig`. RPC has to be enabled, because flags are not sent otherwise.
 */
const optionsWith = (config: typeof gcm, ...migrations: PushMigrationConfig[]): SWBoxOptions => ({
  pushHandler: { enabled: true, config, migrations },
  rpc: {
    enabled: true,
    config: { urls: { project: window.location.origin, sdc: '/sdc', token: '/token' } },
  },
});

/** Mocks the project's RPC API. Returns the recorded calls: address, account and fields. */
const answerRpc = (): unknown[] => {
  const calls: unknown[] = [];
  vi.spyOn(window, 'fetch').mockImplementation(async (address, init) => {
    // A request without a form body gives no entries and thus no `email`. The token request, whose
    // e-mail is in its address, is therefore answered but not recorded. The token is taken out so
    // that expectations need not repeat it.
    const { email, token: _, ...fields } = Object.fromEntries((init?.body as FormData | undefined) ?? []);
    if (email) calls.push([address, email, fields]);
    // One answer serves both kinds of request: the token request reads `token` from it, the others
    // need only the status 200.
    return Response.json({ status: 200, body: { token: 'rpc' } });
  });
  return calls;
};

/** Makes the next request that changes settings fail, before or after the server has stored them. */
const failToStore = (isStored: boolean): void => {
  const { setSubscriptionSettings } = page.hostMethods;
  // Taken before the failing implementation is queued, so that it is the normal one that stores.
  // Only the next call fails; later ones store again. With `isStored` the server has changed
  // although the caller sees a rejection, as when a response gets lost.
  const store = setSubscriptionSettings.getMockImplementation();
  setSubscriptionSettings.mockImplementationOnce(async (list) => {
    if (isStored) await store?.(list);
    throw new Error('connection lost');
  });
};

// The second row replaces `api` as a whole, which leaves no `vapidKey`, so the move has to work
// without a key in the page's configuration.
it.each([
  ['the project', firebase],
  ['Firebase', { ...firebase, api: { mode: PushAPIMode.Firebase } }],
])('moves the accounts that have pushes to Firebase, once, with the key of %s', async (_whose, config) => {
  const calls = answerRpc();
  localStorage.setItem('migrationTag.t0', '1');
  await page
    .createManager()
    .forEmail(FIRST)
    .set({ active: true, filter: { folders: [7] } });
  // Read before the migration, while the server knows just the plain subscription's token.
  const [oldToken] = page.server.keys();
  page.sent.length = 0;

  const options = optionsWith(config, toFirebase);
  await page.createManager(config, options).migrate();
  // Switching the old token off (-1) and the new one on (0) must travel in one request; with two,
  // a failure in between could leave the account with both or with neither. SECOND is absent
  // because it never had pushes.
  expect(page.sent.map((list) => list.map(({ token, account, status }) => [token, account, status]))).toEqual(
    [
      [
        [oldToken, FIRST, -1],
        [expect.stringMatching(/^firebase:/), FIRST, 0],
      ],
    ],
  );
  expect(page.sent[0]?.[1]?.settings.capabilities.can_mail.Filter.Folder.filterList).toEqual([7]);
  // Both accounts get a message, though only FIRST had pushes: an account counts as moved once its
  // upgrade resolves, even if there was nothing to send for it.
  expect(page.posted.map(({ type, email }) => [type, email])).toEqual(
    ACCOUNTS.map((email) => ['config', email]),
  );
  expect(calls).toEqual(
    ACCOUNTS.flatMap((email) => [
      ['/api/v1/helpers/update', email, { index: '3', update: '{"state":true}' }],
      ['/api/v1/helpers/remove', email, { indexes: '[1,2]' }],
    ]),
  );
  expect(['t0', 't1'].map((tag) => localStorage.getItem(`migrationTag.${tag}`))).toEqual([null, '1']);
  expect(page.hits.slice(-1)).toEqual([['push_migrateend', { i: { t1_all: 2 } }]]);

  page.hits.length = 0;
  await page.createManager(config, options).migrate();
  // The start is counted again, but without `push_migrateend`, which shows that `check` asked
  // neither to run nor to store.
  expect(page.hits).toEqual([['push_migrate', { i: { t1: 1 } }]]);
});

it('keeps all subscriptions while the push settings server is unavailable', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  // This error lacks the `not_exists` body with which the server reports that it holds no
  // settings. It must not be read as "no pushes", or the subscription would be lost; the tag stays
  // unset so that the next page tries again.
  page.hostMethods.getSubscriptionSettings.mockRejectedValueOnce(new Error('no server'));
  const options = optionsWith(firebase, toFirebase);
  await page.createManager(firebase, options).migrate();
  expect(page.countHits('push_migrateerror')).toBe(1);
  expect(localStorage.getItem('migrationTag.t1')).toBeNull();

  await page.createManager(firebase, options).migrate();
  expect(page.lastSent).toEqual([
    [FIRST, -1],
    [FIRST, 0],
  ]);
});

it.each([
  ['first', 'before', false],
  ['first', 'after', true],
  ['second', 'before', false],
  ['second', 'after', true],
])(
  'finishes the %s migration of a browser on the next page if it ended just %s the server stored it',
  async (which, _when, isStored) => {
    answerRpc();
    // With `t1` present the browser counts as migrated, yet FIRST is then switched on with the old
    // transport. The tag alone must not stop this second migration.
    if (which === 'second') localStorage.setItem('migrationTag.t1', '1');
    await page.createManager().forEmail(FIRST).set({ active: true });
    failToStore(isStored);
    const options = optionsWith(firebase, toFirebase);
    await page.createManager(firebase, options).migrate();

    const reopened = page.createManager(firebase, options);
    await reopened.migrate();
    await reopened.updateAll();
    expect(reopened.forEmail(FIRST).data.active).toBe(true);
    // The map keeps insertion order: the old token holds no records and the new one holds one. In
    // the rows marked "after", a retry with yet another token would show up as a third entry.
    expect([...page.server.values()].map((records) => records.length)).toEqual([0, 1]);
  },
);

it('keeps the other accounts if one is changed after the response to a migration was lost', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  failToStore(true);
  const manager = page.createManager(firebase, optionsWith(firebase, toFirebase));
  await manager.migrate();
  await manager.updateAll();
  // The server replaces everything it holds for a token, so a change to SECOND has to send FIRST
  // again as well. A list with SECOND alone would end FIRST's pushes.
  await manager.forEmail(SECOND).set({ active: true });
  expect(page.lastSent).toEqual(ACCOUNTS.map((email) => [email, 0]));
});

it('moves all accounts even if Firebase has failed for the first one', async () => {
  const calls = answerRpc();
  for (const email of ACCOUNTS) await page.createManager().forEmail(email).set({ active: true });
  vi.spyOn(page.pushManager, 'subscribe').mockRejectedValueOnce(new Error('offline'));
  await page.createManager(firebase, optionsWith(firebase, toFirebase)).migrate();
  // Both accounts were on under the old token, yet one record with -1 is enough to empty it, since
  // a list replaces all that the token had.
  expect(page.lastSent).toEqual([[FIRST, -1], ...ACCOUNTS.map((email) => [email, 0])]);
  // Two calls for each account set and remove its flags.
  expect(calls).toHaveLength(4);
});

it.each([false, true])(
  'keeps a change that another page makes while a migration is being completed (stored before: %s)',
  async (isStored) => {
    answerRpc();
    await page.createManager().forEmail(FIRST).set({ active: true });
    const [oldToken] = page.server.keys();
    failToStore(isStored);
    const options = optionsWith(firebase, toFirebase);
    await page.createManager(firebase, options).migrate();

    const other = page.createManager(firebase, options);
    const { getSubscriptionSettings } = page.hostMethods;
    // Fetched before the mock below replaces it; otherwise `read` would call the mock itself
    // without end.
    const read = getSubscriptionSettings.getMockImplementation()!;
    getSubscriptionSettings.mockImplementation(async (application, email, token) => {
      // The other page's change lands after the migration has asked for the old settings and
      // before it gets them, so an account list read earlier is already out of date.
      if (token === oldToken && email === FIRST) await other.forEmail(SECOND).set({ active: true });
      return read(application, email, token);
    });
    const manager = page.createManager(firebase, options);
    await manager.migrate();
    await manager.updateAll();
    expect(manager.forEmail(SECOND).data.active).toBe(true);
  },
);

it('keeps all accounts if another page changes one while the migration is being stored', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  const other = page.createManager(firebase);
  const { setSubscriptionSettings } = page.hostMethods;
  const store = setSubscriptionSettings.getMockImplementation()!;
  let change: Promise<void> | undefined;
  setSubscriptionSettings.mockImplementationOnce(async (list) => {
    change = other.forEmail(SECOND).set({ active: true });
    // `set` may have to wait for a lock that the migration holds while it stores. Awaiting
    // `change` alone would then block both for good, so the race also ends as soon as one lock
    // request is pending.
    const waitsForLock = async () => expect((await navigator.locks.query()).pending).toHaveLength(1);
    await Promise.race([change, vi.waitFor(waitsForLock)]);
    await store(list);
  });
  await page.createManager(firebase, optionsWith(firebase, toFirebase)).migrate();
  // May finish only now, after `migrate` has given up its lock.
  await change;
  await other.updateAll();
  expect(other.countActive()).toBe(2);
});

it('shows pushes as off if Firebase has failed, and moves all accounts on the next page', async () => {
  answerRpc();
  for (const email of ACCOUNTS) await page.createManager().forEmail(email).set({ active: true });
  const offline = new Error('offline');
  // Two rejections in a row leave no account moved on this page, whereas the single one in the
  // earlier test is made good by `finalize`.
  vi.spyOn(page.pushManager, 'subscribe').mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  const options = optionsWith(firebase, toFirebase);
  const manager = page.createManager(firebase, options);
  await manager.migrate();
  await manager.updateAll();
  expect(manager.countActive()).toBe(0);

  await page.createManager(firebase, options).migrate();
  expect(page.lastSent).toEqual([[FIRST, -1], ...ACCOUNTS.map((email) => [email, 0])]);
});

it('moves all accounts later if Firebase has failed and the page stops using it for a while', async () => {
  answerRpc();
  for (const email of ACCOUNTS) await page.createManager().forEmail(email).set({ active: true });
  const offline = new Error('offline');
  vi.spyOn(page.pushManager, 'subscribe').mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  // The page in the middle is back on the plain subscription but still lists the migration. It
  // must neither mark it as applied nor forget the accounts that are waiting for it.
  for (const config of [firebase, gcm, firebase]) {
    await page.createManager(config, optionsWith(config, toFirebase)).migrate();
  }
  expect(page.lastSent).toEqual([[FIRST, -1], ...ACCOUNTS.map((email) => [email, 0])]);
});

it('keeps pushes off if the user has switched them off after an interrupted migration', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  failToStore(false);
  const options = optionsWith(firebase, toFirebase);
  const manager = page.createManager(firebase, options);
  await manager.migrate();
  // The interrupted migration still remembers FIRST as active. This later choice has to win when
  // the next page completes the migration.
  await manager.forEmail(FIRST).set({ active: false });

  const reopened = page.createManager(firebase, options);
  await reopened.migrate();
  await reopened.updateAll();
  expect(reopened.countActive()).toBe(0);
});

it('keeps pushes off if the user has withdrawn the permission after an interrupted migration', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  failToStore(false);
  const options = optionsWith(firebase, toFirebase);
  await page.createManager(firebase, options).migrate();

  page.permit('default');
  // Browsers end a push subscription along with its permission, so the test removes both.
  // Switching SECOND on afterwards must not bring FIRST back, hence the single record in the last
  // list.
  await (await page.pushManager.getSubscription())?.unsubscribe();
  const reopened = page.createManager(firebase, options);
  await reopened.migrate();
  await reopened.updateAll();
  await reopened.forEmail(SECOND).set({ active: true });
  expect(page.lastSent).toEqual([[SECOND, 0]]);
});

it('keeps the accounts of an interrupted renewal while the page does not use Firebase yet', async () => {
  answerRpc();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  failToStore(false);
  // Unlike `migrate`, which reports failures itself, `updateToken` passes the rejection on. What
  // it leaves unfinished is a renewal within the plain mode, not a change of transport.
  await expect(manager.forEmail(FIRST).updateToken()).rejects.toThrow('connection lost');

  const reopened = page.createManager(gcm, optionsWith(gcm, toFirebase));
  await reopened.migrate();
  await reopened.updateAll();
  expect(reopened.countActive()).toBe(2);
});

it('moves the accounts only once if two pages migrate them at the same time', async () => {
  answerRpc();
  await page.createManager().forEmail(FIRST).set({ active: true });
  const managers = [1, 2].map(() => page.createManager(firebase, optionsWith(firebase, toFirebase)));
  await Promise.all(managers.map((manager) => manager.migrate()));
  // One list comes from switching FIRST on and one from the migration. The second manager waits
  // for the lock, checks again and sends nothing.
  expect(page.sent).toHaveLength(2);
  const reopened = page.createManager(firebase);
  await reopened.updateAll();
  expect(reopened.forEmail(FIRST).data.active).toBe(true);
});

it('continues with the other accounts, and with the next migration, after a failure', async () => {
  answerRpc();
  const manager = page.createManager();
  for (const email of ACCOUNTS) await manager.forEmail(email).set({ active: true });
  const reset: PushMigrationConfig = { type: PushMigrationType.FirebaseToGCMReset, fromConfig: gcm };
  // Queued after the accounts are set, so that the rejection hits the migration's first request,
  // the one for FIRST.
  page.hostMethods.setSubscriptionSettings.mockRejectedValueOnce(new Error('no server'));
  page.hits.length = 0;
  page.posted.length = 0;
  const unknown = { ...reset, type: 'later' as PushMigrationType };
  await page.createManager(gcm, optionsWith(gcm, unknown, reset)).migrate();
  expect(page.posted.map(({ email }) => email)).toEqual([SECOND]);
  // `push_migrate` appears twice because the unknown type is counted before it is dropped.
  // `notag_all` is 2 although only SECOND was moved, as it counts the accounts handled.
  expect(page.hits.filter(([name]) => /^push_(migrate|error)/.test(String(name)))).toMatchObject([
    ['push_migrate', {}],
    ['push_migrate', {}],
    ['push_migrateerror', { i: { notag: 1 } }],
    ['push_error', { email: FIRST }],
    ['push_migrateend', { i: { notag_all: 2 } }],
  ]);
  // Without `overrideWithEmails` no account is subscribed again, so the reset leaves the browser
  // with no subscription.
  expect(await page.pushManager.getSubscription()).toBeNull();
});

it('resets to the plain subscription with only the given accounts', async () => {
  await new ModernStorage().saveConfig('left@example.org', {});
  await page.createManager(firebase).forEmail(SECOND).set({ active: true });
  const [oldToken] = page.server.keys();
  const migration: PushMigrationConfig = {
    type: PushMigrationType.FirebaseToGCMReset,
    fromConfig: firebase,
    overrideWithEmails: [FIRST, 5],
  };
  await page.createManager(gcm, optionsWith(gcm, migration)).migrate();
  expect(page.server.get(oldToken)).toEqual([]);
  expect(page.lastSent).toEqual([[FIRST, 0]]);
  expect((await page.pushManager.getSubscription())?.options.applicationServerKey).toBeNull();
  expect(await new ModernStorage().loadAllEmails()).toEqual([]);
  expect(await new LegacyStorage().loadAllEmails()).toEqual([FIRST]);
});

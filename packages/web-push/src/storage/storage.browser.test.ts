/*
 * Checks both account storages and the lock against the browser's own IndexedDB. The setup deletes
 * the account databases before each test, but not the one with the locks, so lock tests must
 * release what they acquire.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LogStoreKind } from '../logging/LogStore';
import { initClientLogging } from '../logging/logger';
import { releasePendingHits } from '../logging/metrics';
import { TestPage } from '../testPage';
import { request, runTransaction } from './database';
import { IndexedDBMutex } from './IndexedDBMutex';
import { LegacyStorage } from './LegacyStorage';
import { ModernStorage } from './ModernStorage';
import { legacyDatabaseName } from './names';
import { SharedLock } from './SharedLock';

let page: TestPage;

beforeEach(async () => {
  page = new TestPage();
  initClientLogging('client@1.1.2', LogStoreKind.Memory);
  releasePendingHits();
  // Deletion rejects if a connection stays open, so a test must close its connections or let them
  // react to `versionchange`.
  await Promise.all([new ModernStorage().drop(), new LegacyStorage().drop()]);
});
// Also restores `Date.now`, which the last test freezes.
afterEach(() => vi.restoreAllMocks());

const databaseNames = async () => (await indexedDB.databases()).map(({ name }) => name);

it('returns the last saved configuration for accounts without their own', async () => {
  const storage = new ModernStorage();
  expect(await storage.loadConfig('a')).toBeUndefined();
  await storage.saveConfig('a', { locale: 'ru' });
  await storage.saveConfig('b', { locale: 'en' });
  expect(await storage.loadConfig('a')).toEqual({ email: 'a', locale: 'ru' });
  // "c" has no record, so it gets the configuration saved last, that of "b", under its own e-mail.
  expect(await storage.loadConfig('c')).toEqual({ email: 'c', locale: 'en' });
  expect(await storage.loadAllEmails()).toEqual(['a', 'b']);

  await storage.removeUnusedEmails(['a']);
  expect(await storage.loadAllEmails()).toEqual(['a']);
  // The default copy outlives the account "b" from which it came.
  expect(await storage.loadDefaultConfig()).toMatchObject({ locale: 'en' });
});

it('does not create the legacy database when saving or loading', async () => {
  const storage = new LegacyStorage();
  // Resolves without storing anything, because opening a missing database is aborted.
  await storage.saveConfig('a', {});
  expect(await storage.loadAllEmails()).toEqual([]);
  expect(await databaseNames()).not.toContain(legacyDatabaseName);
});

it('keeps the accounts of the legacy database in one record', async () => {
  const storage = new LegacyStorage();
  const database = await storage.forceCreate();
  // IndexedDB lists store names in sorted order, not in order of creation.
  expect([...database.objectStoreNames]).toEqual(['accounts', 'configs', 'versions']);
  for (const email of ['b', 'a', 'b']) await storage.saveConfig(email, {});
  expect(await storage.loadAllEmails()).toEqual(['b', 'a']);

  // A number instead of the comma-separated string makes loading reject, while the next save
  // starts a new list.
  await runTransaction(database, 'accounts', 'readwrite', (transaction) =>
    request(() => transaction.objectStore('accounts').put({ account: 'multiauth', email: 5 })),
  );
  await expect(storage.loadAllEmails()).rejects.toThrow('Bad stored data format');
  await storage.saveConfig('c', {});
  expect(await storage.loadAllEmails()).toEqual(['c']);
  // The connection from `forceCreate` is still open, and closes itself to allow the deletion.
  await storage.drop();
  expect(await databaseNames()).not.toContain(legacyDatabaseName);
});

it('lets one holder at a time work, and the next one after a failure', async () => {
  const steps: string[] = [];
  const work = (name: string) => async () => {
    steps.push(`${name} begins`);
    // Longer than the lock's retry delay of 50 ms, so the second holder is refused and must try
    // again while the first works.
    await new Promise((resolve) => setTimeout(resolve, 80));
    steps.push(`${name} ends`);
    if (name === 'first') throw new Error('broken');
  };
  const runs = ['first', 'second'].map((name) => new IndexedDBMutex().protect(work(name)));
  const results = await Promise.allSettled(runs);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
  expect(steps).toEqual(['first begins', 'first ends', 'second begins', 'second ends']);
  // Only the failed operation is counted. Its lock is released in the error path, so the second
  // needn't wait for it to expire.
  expect(page.countHits('push_error_mutex')).toBe(1);
});

it('expires a lock after ten seconds, and no longer lets its former holder release it', async () => {
  const [slow, next, last] = Array.from({ length: 3 }, () => new SharedLock('test'));
  const now = Date.now();
  const clock = vi.spyOn(Date, 'now').mockReturnValue(now);
  await slow!.acquire();
  // The lock expires at exactly `now + 10_000`, and a lock whose time equals the current one
  // already counts as expired.
  clock.mockReturnValue(now + 10_000);
  await next!.acquire();
  // Must change nothing, because the record now names `next` as its holder. If it freed the lock,
  // `last` would get it during the wait below.
  await slow!.release();
  const taken = vi.fn();
  const waiting = last!.acquire().then(taken);
  // Timers still run while `Date.now` is frozen, so `last` retries several times, but the lock of
  // `next` can't expire.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(taken).not.toHaveBeenCalled();
  await next!.release();
  await waiting;
  await last!.release();
});

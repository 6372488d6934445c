/*
 * Maintains one comma-separated list of accounts in an IndexedDB database that normal use never
 * creates. Each load or save opens its own connection through `openExisting`, and `withDatabase`
 * closes it again or returns a fallback if the database is missing. Configurations and tags aren't
 * kept here, so their methods do nothing or report absence. Only `forceCreate` makes the database,
 * after which saves take effect.
 */
import { describeError } from '../logging/errors';
import { logger } from '../logging/logger';
import { valueAt } from '../records';
import type { AccountConfig, AccountStorage } from './AccountStorage';
import {
  closeOnVersionChange,
  dropDatabase,
  openDatabase,
  request,
  runTransaction,
  withDatabase,
} from './database';
import { legacyDatabaseName } from './names';

const VERSION = 2;
const ACCOUNTS = 'accounts';
/** Key of the record that lists all accounts. */
const MULTIAUTH = 'multiauth';

const createStore = (database: IDBDatabase, name: string): void => {
  database
    .createObjectStore(name, { keyPath: 'account' })
    .createIndex('by_account', 'account', { unique: true });
};

/** Resolves with undefined if the database doesn't exist. Only `forceCreate` creates it. */
const openExisting = async (): Promise<IDBDatabase | undefined> => {
  // The upgrade callback doesn't run for a database that already has this version, so a failure
  // then counts as a real error and is rethrown.
  let exists = true;
  try {
    const database = await openDatabase(legacyDatabaseName, VERSION, (upgraded, oldVersion, transaction) => {
      // An old version of 0 means that the database is new. The abort makes opening fail, and the
      // catch below turns that into undefined. Version 1 only lacks `versions`, which is added.
      exists = oldVersion > 0;
      if (exists) createStore(upgraded, 'versions');
      // An aborted creation leaves no database behind.
      else transaction.abort();
    });
    closeOnVersionChange(database);
    return database;
  } catch (error) {
    if (exists) throw error;
    return undefined;
  }
};

const readEmails = async (accounts: IDBObjectStore): Promise<string[]> => {
  const record = await request(() => accounts.get(MULTIAUTH));
  if (record === undefined) return [];
  const emails = valueAt(record, 'email');
  if (typeof emails !== 'string') throw new Error('Bad stored data format');
  return emails.split(',');
};

/** Storage of the library's first generation, which only contains the accounts' e-mails. */
export class LegacyStorage implements AccountStorage {
  async loadDefaultConfig(): Promise<undefined> {}

  async loadConfig(): Promise<undefined> {}

  saveConfig(email: string, _config: AccountConfig): Promise<void> {
    return withDatabase(openExisting, undefined, (database) =>
      runTransaction(database, ACCOUNTS, 'readwrite', async (transaction) => {
        const accounts = transaction.objectStore(ACCOUNTS);
        // A record in a bad format is logged and treated as an empty list, so the write below
        // replaces it instead of failing on each save.
        const emails = await readEmails(accounts).catch((error) => {
          logger().error('LegacyStorage.saveConfig', describeError(error), { email });
          return [];
        });
        // The set keeps the first position of each e-mail: saving "b" to "b,a" leaves "b,a".
        const record = { email: [...new Set([...emails, email])].join(','), account: MULTIAUTH };
        await request(() => accounts.put(record));
      }),
    );
  }

  loadAllEmails(): Promise<string[]> {
    return withDatabase(openExisting, [], async (database) => {
      // Starting a transaction on a store that doesn't exist would throw.
      if (!database.objectStoreNames.contains(ACCOUNTS)) return [];
      return runTransaction(database, ACCOUNTS, 'readonly', (transaction) =>
        readEmails(transaction.objectStore(ACCOUNTS)),
      );
    });
  }

  drop(): Promise<void> {
    return dropDatabase(legacyDatabaseName);
  }

  async removeUnusedEmails(): Promise<void> {}

  hasCustomTag(): boolean {
    return false;
  }

  setCustomTag(): void {}

  clearCustomTag(): void {}

  /** Creates the database with all its stores. The caller closes the connection. */
  async forceCreate(): Promise<IDBDatabase> {
    const database = await openDatabase(legacyDatabaseName, VERSION, (created, oldVersion) => {
      // From version 0 this creates three stores, from version 1 only `versions`.
      if (oldVersion < 1) for (const name of ['configs', ACCOUNTS]) createStore(created, name);
      createStore(created, 'versions');
    });
    closeOnVersionChange(database);
    return database;
  }
}

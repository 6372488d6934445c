/*
 * Keeps a configuration record for each e-mail in IndexedDB, and a copy of the last saved one
 * under `DEFAULT_CONFIG` as the fallback for other accounts. Each database operation goes through
 * `inConfigs`, which opens a connection for a single transaction. Tags are in `localStorage`
 * instead, so `drop` doesn't remove them.
 */
import type { AccountConfig, AccountStorage } from './AccountStorage';
import { clearCustomTag, hasCustomTag, listCustomTags, setCustomTag } from './customTags';
import { dropDatabase, request } from './database';
import { DEFAULT_CONFIG, protocolTag } from './names';
import { type Schema, SchemaDatabase } from './SchemaDatabase';

const DATABASE = `${protocolTag}/configs`;
const VERSION = 2;
const CONFIGS = 'configs';

/**
 * The only step starts from version 0, so an upgrade from version 1 to 2 changes no stores.
 */
const schema: Schema = {
  0: {
    [CONFIGS]: {
      options: { keyPath: 'email' },
      indices: { by_email: { keyPath: 'email', options: { unique: true } } },
    },
  },
};

const inConfigs = async <Result>(
  mode: IDBTransactionMode,
  operation: (configs: IDBObjectStore) => Promise<Result>,
): Promise<Result> => {
  // `SchemaDatabase` closes after one transaction, so each call needs a new or reopened one.
  const database = new SchemaDatabase(DATABASE, schema);
  await database.open(VERSION);
  return database.transaction(CONFIGS, mode, (transaction) => operation(transaction.objectStore(CONFIGS)));
};

/** One configuration for each account. */
export class ModernStorage implements AccountStorage {
  readonly hasCustomTag = hasCustomTag;
  readonly setCustomTag = setCustomTag;
  readonly clearCustomTag = clearCustomTag;
  readonly listCustomTags = listCustomTags;

  loadDefaultConfig(): Promise<AccountConfig | undefined> {
    return this.loadConfig(DEFAULT_CONFIG);
  }

  loadConfig(email: string): Promise<AccountConfig | undefined> {
    return inConfigs('readonly', async (configs) => {
      const found =
        (await request(() => configs.get(email))) ?? (await request(() => configs.get(DEFAULT_CONFIG)));
      // The fallback record has `DEFAULT_CONFIG` as its e-mail, so the requested one replaces it.
      return found && { ...found, email };
    });
  }

  saveConfig(email: string, config: AccountConfig): Promise<void> {
    return inConfigs('readwrite', async (configs) => {
      await Promise.all(
        [...new Set([email, DEFAULT_CONFIG])].map((key) =>
          request(() => configs.put({ ...config, email: key })),
        ),
      );
    });
  }

  async loadAllEmails(): Promise<string[]> {
    const keys = await inConfigs('readonly', (configs) => request(() => configs.getAllKeys()));
    return keys.map(String).filter((email) => email !== DEFAULT_CONFIG);
  }

  drop(): Promise<void> {
    return dropDatabase(DATABASE);
  }

  async removeUnusedEmails(emailsToKeep: readonly string[]): Promise<void> {
    // `loadAllEmails` omits the default record, so it is never deleted here, even if its account
    // is.
    const unused = (await this.loadAllEmails()).filter((email) => !emailsToKeep.includes(email));
    await inConfigs('readwrite', (configs) =>
      Promise.all(unused.map((email) => request(() => configs.delete(email)))),
    );
  }
}

/** Whether a migration has stored this tag. */
export const hasServiceWorkerTag = (tag: string): boolean => new ModernStorage().hasCustomTag(tag);

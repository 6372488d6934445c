import { openDatabase, request, runTransaction, withDatabase } from './database';
import { protocolTag } from './names';

const LOCKS = 'locks';
/** In ms. After this time a lock expires, even if its holder hasn't released it. */
const LIFETIME = 10_000;
const RETRY_DELAY = 50;

interface LockRecord {
  name: string;
  /** Random id of the holder. Empty if the lock is free. */
  holder: string;
  /** Epoch milliseconds. */
  expires: number;
}

const openLocks = (): Promise<IDBDatabase> =>
  openDatabase(`${protocolTag}/locks`, 1, (database) => {
    database.createObjectStore(LOCKS, { keyPath: 'name' });
  });

/** A lock that only one page or worker of the origin holds at a time. */
export class SharedLock {
  private readonly holder = `${Date.now()}::${Math.random()}`;

  constructor(private readonly name: string) {
    if (!globalThis.indexedDB) throw new Error('No database to keep a lock in');
  }

  /** Waits until the lock is free. */
  async acquire(): Promise<void> {
    const isOurs = (record: LockRecord | undefined): boolean =>
      !record || record.holder === this.holder || record.expires <= Date.now();
    while (!(await this.replace(isOurs, { holder: this.holder, expires: Date.now() + LIFETIME }))) {
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    }
  }

  /** Releases the lock, unless it has expired and another holder has taken it. */
  async release(): Promise<void> {
    await this.replace((record) => record?.holder === this.holder, { holder: '', expires: 0 });
  }

  /** Writes the record if `isAllowed` accepts the current one. Both happen in one transaction, so this is atomic. */
  private replace(
    isAllowed: (record: LockRecord | undefined) => boolean,
    fields: Omit<LockRecord, 'name'>,
  ): Promise<boolean> {
    return withDatabase<boolean>(openLocks, false, (database) =>
      runTransaction(database, LOCKS, 'readwrite', async (transaction) => {
        const locks = transaction.objectStore(LOCKS);
        const allowed = isAllowed(await request(() => locks.get(this.name)));
        if (allowed) await request(() => locks.put({ name: this.name, ...fields }));
        return allowed;
      }),
    );
  }
}

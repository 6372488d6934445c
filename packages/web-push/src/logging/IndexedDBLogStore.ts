/*
 * Writes log lines to an IndexedDB database and keeps it at a maximum length. Both log methods go
 * through `write`, which builds the entry at once and leaves the database work to
 * `lastWritePromise`. `put` then adds the entry and trims the oldest ones in a single transaction.
 * Reading and trimming both walk the time index with `visitEntries`.
 */
import { openDatabase, request, runTransaction, withDatabase } from '../storage/database';
import { protocolTag } from '../storage/names';
import type { LogEntry, LogLevel, LogStore } from './LogStore';
import { sendMetric } from './metrics';

const ENTRIES = 'entries';
const BY_TS = 'by_ts';

const openLog = (): Promise<IDBDatabase> =>
  openDatabase(`${protocolTag}/logging`, 1, (database) => {
    database.createObjectStore(ENTRIES, { keyPath: 'id' }).createIndex(BY_TS, 'ts', { unique: false });
  });

/**
 * Pages and workers write to the same store, and entries can share a millisecond, so `ts` can't be
 * the key. Four random numbers make it very unlikely that `put` replaces another entry.
 */
const createId = (): string => Array.from({ length: 4 }, Math.random).join('::');

/** Visits the entries, oldest first, until `visit` returns false. */
const visitEntries = (store: IDBObjectStore, visit: (cursor: IDBCursorWithValue) => boolean): Promise<void> =>
  new Promise((resolve, reject) => {
    // The index sorts by `ts`. The store itself is sorted by the random ids, which say nothing
    // about age.
    const opened = store.index(BY_TS).openCursor();
    opened.onerror = reject;
    // Runs again after each `continue()`. Past the last entry the result is null, which resolves
    // the promise just as a visitor returning false does.
    opened.onsuccess = () => {
      if (opened.result && visit(opened.result)) opened.result.continue();
      else resolve();
    };
  });

/** Shared by the pages and workers of the origin, and kept when they close. */
export class IndexedDBLogStore implements LogStore {
  /** Settles when the latest write and its trimming are done. Never rejects. */
  lastWritePromise: Promise<void> = Promise.resolve();

  constructor(
    private readonly loggerName: string,
    private readonly maxEntries: number,
  ) {}

  log(...data: unknown[]): void {
    this.write('log', data);
  }

  error(...data: unknown[]): void {
    this.write('error', data);
  }

  getAllEntries(): Promise<LogEntry[]> {
    return withDatabase(openLog, [], async (database) => {
      const entries: LogEntry[] = [];
      await visitEntries(database.transaction(ENTRIES).objectStore(ENTRIES), (cursor) => {
        const { id: _, ...entry } = cursor.value;
        // `push` returns the new length, which is at least 1, so the visit goes on to the last
        // entry.
        return entries.push(entry) > 0;
      });
      return entries;
    });
  }

  clear(): void {
    withDatabase(openLog, undefined, (database) =>
      request(() => database.transaction(ENTRIES, 'readwrite').objectStore(ENTRIES).clear()),
    ).catch(() => {});
  }

  private write(level: LogLevel, data: unknown[]): void {
    const entry = { id: createId(), from: this.loggerName, level, ts: Date.now(), data };
    // Logging the failure here would start another write that could fail too, so it is sent as a
    // metric instead.
    this.lastWritePromise = withDatabase(openLog, undefined, (database) => this.put(database, entry)).catch(
      () => sendMetric('db_logger_error'),
    );
  }

  private put(database: IDBDatabase, entry: LogEntry & { id: string }): Promise<void> {
    return runTransaction(database, ENTRIES, 'readwrite', async (transaction) => {
      const store = transaction.objectStore(ENTRIES);
      await request(() => store.put(entry));
      // The count includes the entry just added. With a limit of 3 and 5 stored entries, `excess`
      // is 2: the first deletion leaves 1 and goes on, the second leaves 0 and stops.
      let excess = (await request(() => store.index(BY_TS).count())) - this.maxEntries;
      // The visitor deletes before it looks at `excess`, so without this return a log within its
      // limit would lose an entry.
      if (excess <= 0) return;
      await visitEntries(store, (cursor) => {
        cursor.delete();
        excess -= 1;
        return excess > 0;
      });
    });
  }
}

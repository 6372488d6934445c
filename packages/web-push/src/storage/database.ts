type Upgrade = (database: IDBDatabase, oldVersion: number, transaction: IDBTransaction) => void;

/** Rejects with the event if opening fails or another connection blocks the upgrade. */
export const openDatabase = (name: string, version: number, upgrade: Upgrade): Promise<IDBDatabase> =>
  new Promise((resolve, reject) => {
    const opening = indexedDB.open(name, version);
    let isBlocked = false;
    opening.onupgradeneeded = ({ oldVersion }) =>
      upgrade(opening.result, oldVersion, opening.transaction as IDBTransaction);
    opening.onerror = reject;
    opening.onblocked = (event) => {
      isBlocked = true;
      reject(event);
    };
    opening.onsuccess = () => {
      // If opening was blocked, the promise has already rejected, and an open connection would block others in turn.
      if (isBlocked) opening.result.close();
      else resolve(opening.result);
    };
  });

export const dropDatabase = (name: string): Promise<void> =>
  new Promise((resolve, reject) => {
    const deletion = indexedDB.deleteDatabase(name);
    deletion.onsuccess = () => resolve();
    deletion.onerror = () => reject(deletion.error);
    deletion.onblocked = () => reject(new Error('Blocked'));
  });

/** Lets other pages and workers delete the database while this connection is open. */
export const closeOnVersionChange = (database: IDBDatabase): void => {
  database.addEventListener('versionchange', ({ newVersion }) => {
    if (newVersion === null) database.close();
  });
};

/** Runs an operation on its own connection. Resolves with `fallback` if `open` returns none. */
export const withDatabase = async <Result>(
  open: () => Promise<IDBDatabase | undefined>,
  fallback: Result,
  operation: (database: IDBDatabase) => Promise<Result>,
): Promise<Result> => {
  const database = await open();
  if (!database) return fallback;
  try {
    return await operation(database);
  } finally {
    database.close();
  }
};

/** The result of a database request. Rejects with the error event. */
export const request = <Result>(start: () => IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    const started = start();
    started.onsuccess = () => resolve(started.result);
    started.onerror = reject;
  });

/**
 * Runs an operation in one transaction, and resolves once its writes are committed. The operation must only wait for
 * requests of this transaction, because a transaction ends as soon as it has no pending request.
 */
export const runTransaction = async <Result>(
  database: IDBDatabase,
  storeNames: string | string[],
  mode: IDBTransactionMode,
  operation: (transaction: IDBTransaction) => Promise<Result>,
): Promise<Result> => {
  const transaction = database.transaction(storeNames, mode);
  const [result] = await Promise.all([
    operation(transaction),
    new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = reject;
    }),
  ]);
  return result;
};

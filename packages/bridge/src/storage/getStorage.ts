import { isStorageSupports, Storage, StorageEvent } from './BridgeStorage';
import type { KeyValueStorage } from './KeyValueStorage';
import { LocalStorage } from './LocalStorage';

interface CounterLogger {
  send(label: string): unknown;
}

/** Returns the host's storage if there is one, otherwise the browser's. The logger counts reads that timed out. */
export const createStorage = async (logger?: CounterLogger): Promise<KeyValueStorage> => {
  if (!isStorageSupports()) return new LocalStorage();
  const storage = new Storage();
  // The typo is intentional: the counter has always been spelled this way.
  if (logger) storage.on(StorageEvent.ReadDataTimeout, () => logger.send('read_data_timout'));
  return storage;
};

let pageStorage: Promise<KeyValueStorage> | undefined;

/** Returns the page's shared storage. The first call creates it; loggers of later calls are ignored. */
export const getStorage = (logger?: CounterLogger): Promise<KeyValueStorage> => {
  pageStorage ??= createStorage(logger);
  return pageStorage;
};

/** Reads a stored integer. Resolves with 0 if there is none, and with NaN if the text doesn't start with a number. */
export const getNumberFromStorage = async (
  storage: Pick<KeyValueStorage, 'getItem'>,
  key: string,
): Promise<number> => {
  const text = await storage.getItem(key);
  return text ? Number.parseInt(text, 10) : 0;
};

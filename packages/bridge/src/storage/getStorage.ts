import { isStorageSupports, Storage, StorageEvent } from './BridgeStorage';
import type { KeyValueStorage } from './KeyValueStorage';
import { LocalStorage } from './LocalStorage';

interface CounterLogger {
  send(label: string): unknown;
}

/** The host's storage where there is one, else the browser's. The logger counts reads that took too long. */
export const createStorage = async (logger?: CounterLogger): Promise<KeyValueStorage> => {
  if (!isStorageSupports()) return new LocalStorage();
  const storage = new Storage();
  // The counter has always been spelled this way.
  if (logger) storage.on(StorageEvent.ReadDataTimeout, () => logger.send('read_data_timout'));
  return storage;
};

let pageStorage: Promise<KeyValueStorage> | undefined;

/** The one storage of the page. It is made, with that call's logger, when first asked for. */
export const getStorage = (logger?: CounterLogger): Promise<KeyValueStorage> => {
  pageStorage ??= createStorage(logger);
  return pageStorage;
};

/** A stored whole number; 0 when there is none, NaN for a text that begins with no digit. */
export const getNumberFromStorage = async (
  storage: Pick<KeyValueStorage, 'getItem'>,
  key: string,
): Promise<number> => {
  const text = await storage.getItem(key);
  return text ? Number.parseInt(text, 10) : 0;
};

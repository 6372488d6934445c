/**
 * Gives access to local and session storage, and falls back to memory where the native one can't
 * be used. Each facade method asks a getter for the storage; on its first call the getter writes,
 * reads and removes a dummy entry, then keeps its choice while the module lives. Importing the
 * module therefore doesn't touch `window`.
 */
const dummyKey = 'orvel-ls-dummy';
const dummyContent = 'test';

/** In-memory storage for web views without a working one. Values are lost when the page is closed. */
export class CustomStorage {
  readonly #items = new Map<string, string>();

  get length() {
    return this.#items.size;
  }

  setItem(key: string, value: string) {
    // Native storage also turns values into text, so callers read back the same in both cases.
    this.#items.set(key, String(value));
  }

  getItem(key: string) {
    return this.#items.get(key) ?? null;
  }

  removeItem(key: string) {
    this.#items.delete(key);
  }

  clear() {
    this.#items.clear();
  }

  key(index: number) {
    return this.keys()[index] ?? null;
  }

  keys() {
    return [...this.#items.keys()];
  }
}

/** Returns a getter of the native storage, or of a `CustomStorage` if a test on the first call fails. */
const createStorageGetter = (getNative: () => Storage) => {
  let cachedStorage: Storage | CustomStorage | undefined;

  const findWorkingStorage = () => {
    try {
      const storage = getNative();
      // Writing is part of the test because a storage can exist and still throw on writes, for
      // example when its quota is zero.
      storage.setItem(dummyKey, dummyContent);
      const content = storage.getItem(dummyKey);
      storage.removeItem(dummyKey);
      return content === dummyContent ? storage : new CustomStorage();
    } catch {
      return new CustomStorage();
    }
  };

  return () => {
    cachedStorage ??= findWorkingStorage();
    return cachedStorage;
  };
};

const createFacade = (getStorage: () => Storage | CustomStorage) => {
  const keys = () => {
    const storage = getStorage();
    // `Object.keys` lists the entries of a native storage, but would find none in a
    // `CustomStorage`, whose map is private.
    return storage instanceof CustomStorage ? storage.keys() : Object.keys(storage);
  };
  return {
    setItem: (key: string, value: string) => getStorage().setItem(key, value),
    getItem: (key: string) => getStorage().getItem(key),
    removeItem: (key: string) => getStorage().removeItem(key),
    clear: () => getStorage().clear(),
    length: () => getStorage().length,
    key: (index: number) => getStorage().key(index),
    keys,
    getPrefixedKeys: (prefix: string) => keys().filter((key) => key.startsWith(prefix)),
  };
};

/**
 * Passed as a function because reading the property can throw, which the getter catches.
 */
export const getLocalStorage = createStorageGetter(() => window.localStorage);
export const getSessionStorage = createStorageGetter(() => window.sessionStorage);

export const localStorage = createFacade(getLocalStorage);
export const sessionStorage = createFacade(getSessionStorage);

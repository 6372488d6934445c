import type { KeyValueStorage } from './KeyValueStorage';

const PREFIX = 'quillon-storage/';

/**
 * Stores text in `localStorage`, separate from the page's other items. Methods reject on every error, e.g. if the
 * storage is full or forbidden.
 */
export class LocalStorage implements KeyValueStorage {
  async getItem(key: string): Promise<string | null> {
    return localStorage.getItem(PREFIX + key);
  }

  async setItem(key: string, text: string): Promise<void> {
    localStorage.setItem(PREFIX + key, text);
  }

  async removeItem(key: string): Promise<void> {
    localStorage.removeItem(PREFIX + key);
  }

  async clear(): Promise<void> {
    for (const key of await this.keys()) localStorage.removeItem(PREFIX + key);
  }

  async key(index: number): Promise<string | null> {
    return (await this.keys())[index] ?? null;
  }

  async keys(): Promise<string[]> {
    return Object.keys(localStorage)
      .filter((key) => key.startsWith(PREFIX))
      .map((key) => key.slice(PREFIX.length));
  }

  async length(): Promise<number> {
    return (await this.keys()).length;
  }
}

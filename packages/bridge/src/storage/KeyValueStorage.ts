/** Stores text by key. The host's storage returns null for empty text. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): void | Promise<void>;
  key(index: number): Promise<string | null>;
  keys(): Promise<string[]>;
  length(): Promise<number>;
}

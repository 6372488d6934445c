/** Texts by key. A stored empty text reads as nothing stored in the host's storage. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): void | Promise<void>;
  key(index: number): Promise<string | null>;
  keys(): Promise<string[]>;
  length(): Promise<number>;
}

export enum LogStoreKind {
  Memory = 'Memory',
  IndexedDB = 'IndexedDB',
}

export type LogLevel = 'log' | 'error';

export interface LogEntry {
  /** Epoch milliseconds. */
  ts: number;
  /** Side and version of the library that wrote it, such as "client@1.1.2". */
  from: string;
  level: LogLevel;
  data: unknown[];
}

/** Keeps the latest entries. Logged values must not be modified afterwards. */
export interface LogStore {
  log(...data: unknown[]): void;
  error(...data: unknown[]): void;
  /** Oldest first. */
  getAllEntries(): Promise<LogEntry[]>;
  clear(): void;
}

import type { Config } from '@quillon/vantrel';
import { mask } from '@quillon-core/bridge/mask';
import { isRecord } from '../records';
import { IndexedDBLogStore } from './IndexedDBLogStore';
import { type LogEntry, type LogStore, LogStoreKind } from './LogStore';
import { MemoryLogStore } from './MemoryLogStore';
import { createCounter, sendMetric } from './metrics';
import { sanitizeLogArgs } from './sanitizeLogArgs';

const MAX_ENTRIES = 200;

const stores = { [LogStoreKind.Memory]: MemoryLogStore, [LogStoreKind.IndexedDB]: IndexedDBLogStore };

/** The latest configuration of the page's log lines and error hits. */
const page = {
  loggerName: '',
  email: '',
  logSilentErrors: false,
  store: undefined as LogStore | undefined,
};

/** As the last argument of `error`, logs the error without counting it, unless `logSilentErrors` is set. */
export const SILENT = { silent: true };

export interface Logger {
  log(...data: unknown[]): void;
  error(...data: unknown[]): void;
  getAllEntries(): Promise<LogEntry[]>;
  clear(): void;
}

/** Returns copies without message contents and tokens. */
const clean = (data: unknown[]): unknown[] =>
  mask(data.map((argument) => sanitizeLogArgs(argument))) as unknown[];

const countError = (data: unknown[]): void => {
  const error = data.find((argument) => typeof argument === 'object' && argument !== null);
  const last = data[data.length - 1];
  const options = isRecord(last) ? last : {};
  if (options.silent === true && !page.logSilentErrors) return;
  sendMetric('push_error', {
    rlog: 'sw-box',
    email: typeof options.email === 'string' && options.email ? options.email : page.email,
    rlog_message: {
      ua: navigator.userAgent,
      from: page.loggerName,
      data: { error, details: data.filter((argument) => argument !== error) },
    },
  });
};

const safely = (write: () => void): void => {
  try {
    write();
  } catch {
    // An error in logging must not break the operation that is logged.
  }
};

const pageLogger: Logger = {
  log: (...data) => safely(() => page.store?.log(...clean(data))),
  error: (...data) =>
    safely(() => {
      const cleaned = clean(data);
      page.store?.error(...cleaned);
      countError(cleaned);
    }),
  getAllEntries: async () => page.store?.getAllEntries() ?? [],
  clear: () => page.store?.clear(),
};

/** The page's logger. Before the first configuration, log lines are dropped, and errors are counted later. */
export const logger = (): Logger => pageLogger;

export const getLoggerName = (): string => page.loggerName;

/** Starts a new log and a new counter instance. */
export const initClientLogging = (
  loggerName: string,
  kind: LogStoreKind,
  counterConfig?: Partial<Config>,
): void => {
  page.loggerName = loggerName;
  createCounter(loggerName.split('@', 1)[0] ?? '', counterConfig);
  page.store = new stores[kind](loggerName, MAX_ENTRIES);
  page.store.log(`Initialized logger for sw-box/${loggerName}`);
};

/** Sets the account that errors are counted for, and whether silent errors are counted, too. */
export const setErrorReporting = (email: string, logSilentErrors: boolean): void => {
  page.email = email;
  page.logSilentErrors = logSilentErrors;
};

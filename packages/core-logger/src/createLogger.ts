import {
  type CreateEntry,
  createLogEntry,
  createScopeEntry,
  isLogEntry,
  type LogEntry,
  SCOPE,
  type SourcePosition,
} from './entry';
import { revertLoggerContext, type ScopeContext, switchLoggerContext } from './loggerContext';
import type { Output } from './output';
import { now } from './time';

export interface LoggerOptions {
  /** Keeps entries without passing them to the output. */
  silent?: boolean;
  /** Maximum number of entries in a scope. Adding another one removes the oldest. */
  storeLast: number;
  output: Output | null;
  /** Whether entries get a timestamp when they are added. */
  time: boolean;
}

export interface Adder {
  /** Adds the given entry, or a new one with the given values. These may start with a position [file, line, column]. */
  add: (...values: unknown[]) => LogEntry;
}

type Executor<Methods> = (scope: ScopeHandle<Methods>) => void;

interface OpenScope<Methods, Own> {
  (): Own;
  /** Everything logged while the executor runs is added to the new scope. The message may be an entry. */
  (message: unknown, executor: Executor<Methods>): ScopeHandle<Methods>;
  (message: unknown, detail?: unknown, executor?: Executor<Methods>): ScopeHandle<Methods>;
  (position: readonly [file: string, line: number, col: number], ...rest: unknown[]): ScopeHandle<Methods>;
}

export type ScopeHandle<Methods = object> = Methods &
  Adder & {
    scope: OpenScope<Methods, LogEntry>;
    readonly _scopeEntry: LogEntry;
  };

export type Logger<Methods = object> = Methods &
  Adder & {
    scope: OpenScope<Methods, null>;
    /** Passes all entries to the output again, even if the logger is silent. */
    print: () => void;
    /** Removes the entries of the root and returns them. */
    clear: () => LogEntry[];
    setup: (patch: Partial<LoggerOptions>) => void;
    /** The live list of the root's entries, the oldest first. */
    entries: () => LogEntry[];
    last: () => LogEntry | null;
  };

type Factory<Methods> = (tools: { createEntry: CreateEntry; logger: Adder }) => Methods;

const RESERVED = ['add', 'clear', 'scope', 'setup', 'entries', 'last', 'print', 'm'];

/** Matches local pages without a port. On all other pages, loggers are silent by default. */
const LOCAL_PAGE = /^(?:about:|file:|https?:\/\/localhost\/)/;

const loadedAt = new Date();

const isSilentPage = (): boolean | undefined => {
  const address = globalThis.location?.href;
  return address === undefined ? undefined : !LOCAL_PAGE.test(address);
};

const getPosition = (value: unknown): SourcePosition | null => {
  if (!Array.isArray(value) || value.length !== 3) return null;
  const [file, line, col] = value;
  return typeof file === 'string' && file && line > 0 && col > 0 ? { file, line, col } : null;
};

/** Separates a leading source position from the values. */
const splitPosition = (values: unknown[]): [SourcePosition | null, unknown[]] => {
  const position = getPosition(values[0]);
  return [position, position ? values.slice(1) : values];
};

const createRoot = (): LogEntry =>
  createScopeEntry('info', '🚧', '#root', [{ time: loadedAt, created: new Date() }]);

/** Creates a logger with the methods that the factory returns. The factory is called again for each scope. */
export const createLogger = <Methods extends object>(
  initialOptions: Partial<LoggerOptions>,
  factory: Factory<Methods>,
): Logger<Methods> => {
  let options: LoggerOptions = {
    storeLast: 1000,
    output: null,
    time: true,
    ...initialOptions,
    silent: initialOptions.silent ?? isSilentPage(),
  };
  const root = createRoot();

  const createAdder = (getParent: () => LogEntry): Adder => ({
    add: (...allValues) => {
      const [position, values] = splitPosition(allValues);
      const entry = isLogEntry(values[0]) ? values[0] : createLogEntry('log', null, null, values);
      if (position) entry.meta = position;
      if (options.time) entry.ts = now();

      const parent = getParent();
      entry.parent = parent;
      parent.entries.push(entry);
      if (parent.entries.length > options.storeLast) parent.entries.shift();

      if (!options.silent) options.output?.(entry);
      return entry;
    },
  });

  const scopeContext: ScopeContext = { logger: createAdder(() => scopeContext.parent), parent: root };

  const openScope = (allValues: unknown[]): ScopeHandle<Methods> => {
    const [position, [message, ...rest]] = splitPosition(allValues);
    const [detail, executor] = typeof rest[0] === 'function' && !rest[1] ? [undefined, rest[0]] : rest;
    const args = detail === undefined ? [message] : [message, detail];
    const entry = isLogEntry(message) ? message : createScopeEntry('info', null, null, args);
    entry.meta = position;
    scopeContext.logger.add(entry);

    const logger = createAdder(() => entry);
    const handle: ScopeHandle<Methods> = Object.assign(factory({ createEntry: createLogEntry, logger }), {
      add: logger.add,
      scope: createOpenScope(entry),
      _scopeEntry: entry,
    });
    if (typeof executor === 'function') {
      const snapshot = switchLoggerContext({ entry, scope: handle, logger, options, scopeContext }, handle);
      try {
        executor(handle);
      } finally {
        revertLoggerContext(snapshot);
      }
    }
    return handle;
  };

  const createOpenScope = <Own>(own: Own) =>
    ((...values: unknown[]) => (values.length === 0 ? own : openScope(values))) as OpenScope<Methods, Own>;

  const printTree = (entries: LogEntry[]): void => {
    for (const entry of entries) {
      entry.printed = false;
      options.output?.(entry);
      if (entry.type === SCOPE) printTree(entry.entries);
    }
  };

  const methods = factory({ createEntry: createLogEntry, logger: scopeContext.logger });
  const reserved = RESERVED.find((name) => name in methods);
  if (reserved) throw new Error(`[calvoLogger] "${reserved}" is a reserved identifier`);

  return Object.assign(methods, {
    add: scopeContext.logger.add,
    scope: createOpenScope(null),
    print: () => {
      root.printed = false;
      printTree(root.entries);
      options.output?.(null);
    },
    clear: () => root.entries.splice(0),
    setup: (patch: Partial<LoggerOptions>) => {
      options = { ...options, ...patch };
    },
    entries: () => root.entries,
    last: () => root.entries[root.entries.length - 1] ?? null,
  });
};

export const ENTRY = 1;
export const SCOPE = 2;

export type Level = 'log' | 'info' | 'done' | 'warn' | 'error' | 'verbose';

/** The position in the source code where an entry was logged. */
export interface SourcePosition {
  file: string;
  line: number;
  col: number;
}

export interface LogEntryData {
  /** Sequential number of the entry, counted across all loggers of the page. */
  cid: number;
  /** When the entry was added; 0 until then, or if the logger's option `time` is off. */
  ts: number;
  type: typeof ENTRY | typeof SCOPE;
  level: Level;
  badge: string | null;
  label: string | null;
  args: unknown[];
  meta: SourcePosition | null;
  /** Children of a scope, the oldest first. */
  entries: LogEntryData[];
  /** Used by the outputs to keep track of what they have printed. */
  printed?: boolean;
}

export interface LogEntry extends LogEntryData {
  entries: LogEntry[];
  /** The scope that contains the entry. Not enumerable, so that copies and JSON don't include it. */
  parent: LogEntry | null;
}

export type CreateEntry = (
  level: Level,
  badge: string | null,
  label: string | null,
  args: unknown[],
) => LogEntry;

let lastCid = 0;

const createEntryOf =
  (type: LogEntry['type']): CreateEntry =>
  (level, badge, label, args) => {
    const data: LogEntryData = {
      cid: ++lastCid,
      ts: 0,
      type,
      level,
      badge,
      label,
      args,
      meta: null,
      entries: [],
    };
    return Object.defineProperty(data, 'parent', { value: null, writable: true }) as LogEntry;
  };

export const createLogEntry = createEntryOf(ENTRY);
export const createScopeEntry = createEntryOf(SCOPE);

export const isLogEntry = (value: unknown): value is LogEntry =>
  typeof value === 'object' && value !== null && 'type' in value && 'level' in value;

/** Additional data about an entry that addons can use. */
export interface KeeperMeta {
  /** Name of a score preset, or three thresholds. */
  score?: string | readonly number[];
  /** Added to the reported name after "-". */
  appendix?: string;
  /** Added to the reported name without a separator. */
  postfix?: string;
  /** Fields for the data warehouse. */
  dwh?: Record<string, unknown>;
  [field: string]: unknown;
}

/** "ms", "raw" (plain numbers), "KB", "fps", "none". */
export type Unit = string;

export interface TimingEntry {
  readonly id: number;
  readonly name: string;
  readonly parent: GroupEntry | null;
  unit: Unit;
  readonly start: number;
  /** Null while the entry runs. */
  end: number | null;
  meta: KeeperMeta | undefined;
  /** Ends the entry now, or at the given time. */
  stop: (endOrMeta?: number | KeeperMeta, meta?: KeeperMeta) => TimingEntry;
}

interface OpenTimer {
  (name: string, start?: number, unit?: Unit): TimingEntry;
  (name: string, unit: Unit): TimingEntry;
}

interface OpenGroup {
  (name: string, isolated?: boolean, unit?: Unit): GroupEntry;
  (name: string, unit: Unit): GroupEntry;
  (name: string, start: number, isolated?: boolean, unit?: Unit): GroupEntry;
  /** A group with both a start and a unit is isolated. */
  (name: string, start: number, unit: Unit): GroupEntry;
}

type EndByName = (name: string, end?: number | KeeperMeta, meta?: KeeperMeta) => void;

export interface GroupOperations {
  time: OpenTimer;
  group: OpenGroup;
  /** Adds an entry that has ended; without an end it ends now. */
  add: (name: string, start: number, end?: number, unit?: Unit, meta?: KeeperMeta) => TimingEntry;
  /** Ends the running entry of that name, wherever in the tree it is. */
  timeEnd: EndByName;
  groupEnd: EndByName;
}

export interface GroupEntry extends TimingEntry, GroupOperations {
  readonly entries: TimingEntry[];
}

export interface RootEntry extends GroupEntry {
  /** Version of the keeper. */
  readonly v: string;
  readonly addons: KeeperAddon[];
}

/** Called for every entry that starts or ends. `auto` is true if the entry was opened without a start time. */
export interface KeeperAddon {
  start: (entry: TimingEntry | GroupEntry, auto: boolean) => void;
  end: (entry: TimingEntry | GroupEntry, auto: boolean) => void;
}

import { perfNow } from '../platform/perfNow';
import type {
  GroupEntry,
  GroupOperations,
  KeeperAddon,
  KeeperMeta,
  RootEntry,
  TimingEntry,
  Unit,
} from './types';

const VERSION = '2.0.0-rc.28';
const DEFAULT_UNIT: Unit = 'ms';
const ROOT_ID = 1;

export interface KeeperOptions {
  now?: () => number;
  /** Called on misuse, such as ending a timer that isn't running. */
  warn?: (message: string, detail?: unknown) => void;
  prefix?: string;
  addons?: KeeperAddon[];
}

interface NewEntry {
  name: string;
  /** The group on which the entry was opened; null for the root. */
  owner: GroupEntry | null;
  isGroup?: boolean;
  isolated?: boolean;
  start?: number;
  end?: number;
  unit?: Unit;
}

const isTime = (value: unknown): value is number => typeof value === 'number' && value >= 0;

const isRecord = (value: unknown): value is KeeperMeta => typeof value === 'object' && value !== null;

/** Parses the optional arguments after a group's name: its start, isolation and unit. */
const parseGroupArguments = (
  first?: number | boolean | Unit,
  second?: boolean | Unit,
  third?: Unit,
): Pick<NewEntry, 'start' | 'isolated' | 'unit'> => {
  const text = typeof second === 'string' ? second : undefined;
  if (typeof first === 'string') return { unit: first };
  if (typeof first !== 'number') return { isolated: first, unit: text };
  if (text !== undefined) return { start: first, isolated: true, unit: text };
  return { start: first, isolated: second === true, unit: third };
};

/** Adds operations to an entry as non-enumerable properties, so that they don't show up in its data. */
const attach = (entry: object, operations: object): void => {
  for (const [name, value] of Object.entries(operations)) Object.defineProperty(entry, name, { value });
};

/** Creates a tree of timers and returns its root. Calls the addons for every entry, the last addon first. */
export const create = ({ now = perfNow, warn, prefix = '', addons = [] }: KeeperOptions = {}): RootEntry => {
  let lastId = 0;
  const running = new Map<string, TimingEntry>();
  /** Open groups that aren't isolated, the newest first. Entries opened through the root are added to the first. */
  const activeGroups: GroupEntry[] = [];

  const notifyAddons = (hook: keyof KeeperAddon, entry: TimingEntry, auto: boolean): void => {
    for (let index = addons.length - 1; index >= 0; index--) addons[index]?.[hook](entry, auto);
  };

  const open = ({ name, owner, isGroup, isolated, start, end, unit }: NewEntry): TimingEntry => {
    const fullName = prefix + name;
    const parent = isolated ? null : (owner ?? activeGroups[0] ?? null);
    if (running.has(fullName)) warn?.(`Timer '${fullName}' exists`, running.get(fullName));

    const auto = start === undefined;
    const entry = {
      id: ++lastId,
      name: fullName,
      parent,
      unit: unit || DEFAULT_UNIT,
      start: start ?? now(),
      end: end ?? null,
      meta: undefined,
      ...(isGroup ? { entries: [] } : {}),
    } as unknown as GroupEntry;

    const stop: TimingEntry['stop'] = (endOrMeta, meta) =>
      isTime(endOrMeta)
        ? close(entry, auto, endOrMeta, meta)
        : close(entry, auto, undefined, isRecord(endOrMeta) ? endOrMeta : meta);
    attach(entry, { stop });
    if (isGroup) attach(entry, groupOperations(entry.id === ROOT_ID ? null : entry));

    running.set(fullName, entry);
    if (parent && parent.end !== null && end === undefined) {
      warn?.(`Timer '${fullName}' stopped`, parent);
    } else if (parent) {
      entry.unit = parent.unit;
      parent.entries.push(entry);
    }
    if (isGroup && !isolated) activeGroups.unshift(entry);
    notifyAddons('start', entry, auto);
    return entry;
  };

  const close = (entry: TimingEntry, auto: boolean, end?: number, meta?: KeeperMeta): TimingEntry => {
    entry.meta ??= meta;
    entry.end = end ?? now();
    running.delete(entry.name);
    const index = activeGroups.indexOf(entry as GroupEntry);
    if (index >= 0) activeGroups.splice(index, 1);
    notifyAddons('end', entry, auto);
    return entry;
  };

  const endByName: GroupOperations['timeEnd'] = (name, end, meta) => {
    const entry = running.get(prefix + name);
    if (entry) entry.stop(end, meta);
    else warn?.(`Timer '${prefix + name}' not exists`);
  };

  /** The operations of a group; without an owner, those of the root. */
  const groupOperations = (owner: GroupEntry | null): GroupOperations => ({
    time: (name: string, startOrUnit?: number | Unit, unit?: Unit) =>
      isTime(startOrUnit)
        ? open({ name, owner, start: startOrUnit, unit })
        : open({ name, owner, unit: typeof startOrUnit === 'string' ? startOrUnit : unit }),
    group: (name: string, first?: number | boolean | Unit, second?: boolean | Unit, third?: Unit) =>
      open({ name, owner, isGroup: true, ...parseGroupArguments(first, second, third) }) as GroupEntry,
    add: (name, start, end, unit, meta) => close(open({ name, owner, start, end, unit }), false, end, meta),
    timeEnd: endByName,
    groupEnd: endByName,
  });

  const root = open({ name: '0', owner: null, isGroup: true, isolated: true, start: 0, end: 0 });
  attach(root, { v: VERSION, addons });
  return root as RootEntry;
};

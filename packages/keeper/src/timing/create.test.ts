/*
 * Checks how a tree of timers opens, nests, names and ends its entries. Before a test runs, a new
 * root gets two addons that write to `log`, so the order of hook calls can be compared. The clock,
 * the prefix and the warnings are passed in as options, which makes start times and messages
 * exact.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { create } from './create';
import type { RootEntry, TimingEntry } from './types';

let time: number;
/**
 * The addons and the clock read these variables on each call, so assigning a new array or time
 * takes effect at once.
 */
let log: string[];
let warn: ReturnType<typeof vi.fn<(message: string, detail?: unknown) => void>>;
let root: RootEntry;

const addon = (label: string) => ({
  start: ({ name }: TimingEntry, auto: boolean) => log.push(`${label} start ${name}${auto ? ' auto' : ''}`),
  end: ({ name }: TimingEntry) => log.push(`${label} end ${name}`),
});

beforeEach(() => {
  time = 100;
  log = [];
  warn = vi.fn();
  root = create({ now: () => time, warn, prefix: 'x-', addons: [addon('first'), addon('second')] });
  // Creating the root already calls the start hooks for its own entry, 'x-0', so the log is
  // emptied before the test.
  log = [];
});

it('calls the addons for every entry, the last addon first', () => {
  const group = root.group('load');
  const child = group.add('part', 0, 250);
  expect(child).toMatchObject({ start: 0, end: 250, name: 'x-part', parent: group });
  // The group was opened without a start, so its hooks get `auto` as true. The child's start of 0
  // counts as given.
  expect(log).toEqual([
    'second start x-load auto',
    'first start x-load auto',
    'second start x-part',
    'first start x-part',
    'second end x-part',
    'first end x-part',
  ]);
});

it.each<[string, (tree: RootEntry) => TimingEntry, Partial<TimingEntry>, boolean]>([
  ['nothing', (tree) => tree.group('g'), { start: 100, unit: 'ms' }, false],
  ['a flag', (tree) => tree.group('g', true), { start: 100, unit: 'ms' }, true],
  ['a flag and a unit', (tree) => tree.group('g', true, 'KB'), { start: 100, unit: 'KB' }, true],
  ['a unit', (tree) => tree.group('g', 'raw'), { start: 100, unit: 'ms' }, false],
  ['a start', (tree) => tree.group('g', 0), { start: 0, unit: 'ms' }, false],
  ['a start and a flag', (tree) => tree.group('g', 5, true), { start: 5, unit: 'ms' }, true],
  ['a start, a flag and a unit', (tree) => tree.group('g', 5, true, 'raw'), { start: 5, unit: 'raw' }, true],
  ['a start and a unit', (tree) => tree.group('g', 0, 'raw'), { start: 0, unit: 'raw' }, true],
])('opens a group given %s after the name', (_, open, expected, isolated) => {
  // Stays open, so that the tested group has a possible parent. A unit alone gives way to the 'ms'
  // of this group, whereas a start with a unit isolates the new group, which keeps 'raw'.
  const outer = root.group('outer');
  const group = open(root);
  expect(group).toMatchObject(expected);
  // A group that isn't isolated becomes a child of the open group and inherits its unit.
  expect(group.parent).toBe(isolated ? null : outer);
});

it('tells the optional arguments of timers apart by their type', () => {
  expect(root.time('a', 'raw')).toMatchObject({ start: 100, unit: 'raw' });
  expect(root.time('b', 0, 'raw')).toMatchObject({ start: 0, unit: 'raw' });
  time = 130;
  // An object as the first argument of `stop` is taken as meta, so the end comes from the clock,
  // which has moved to 130.
  expect(root.time('c', 0).stop({ score: 'route' })).toMatchObject({ end: 130, meta: { score: 'route' } });
  expect(root.add('d', 0)).toMatchObject({ end: 130 });
});

it('finds running entries by name until they end', () => {
  const first = root.time('t');
  const second = root.time('t');
  expect(warn).toHaveBeenLastCalledWith("Timer 'x-t' exists", first);
  // The second timer has taken over the name, and stopping the first removes that name. `timeEnd`
  // then finds nothing, and the second keeps its null end.
  first.stop();
  root.timeEnd('t');
  expect(warn).toHaveBeenLastCalledWith("Timer 'x-t' not exists");
  expect(second.end).toBeNull();

  root.group('g').group('inner');
  // Called on the root, yet it ends a nested group, because the whole tree shares one map of
  // running names.
  root.groupEnd('inner', 170, { appendix: 'a' });
  expect(log.at(-1)).toBe('first end x-inner');
});

it('does not add a running entry to a group that has ended', () => {
  const group = root.group('g');
  group.stop(150);
  // Refers to the ended group as its parent but isn't listed in its entries; 'finished' is listed,
  // as it comes with an end.
  const late = group.time('late');
  expect(warn).toHaveBeenCalledWith("Timer 'x-late' stopped", group);
  const finished = group.add('finished', 0, 10);
  expect(group.entries).toEqual([finished]);
  expect(late.parent).toBe(group);
  // Entries opened through the root are no longer added to the ended group.
  expect(root.time('next').parent).toBeNull();
});

it('has operations that can be destructured and are not enumerable', () => {
  const { group } = root;
  // Works without the object, since the operations are closures that don't use `this`.
  const { add, stop } = group('g', true);
  add('part', 1, 2);
  const entry = stop(300);
  expect(Object.keys(entry)).toEqual(['id', 'name', 'parent', 'unit', 'start', 'end', 'meta', 'entries']);
  // The id is 4 after the root, 'g' and 'part'. JSON leaves out `meta`, which is undefined, and
  // `stop`, which isn't enumerable.
  expect(JSON.stringify(root.time('t', 5))).toBe(
    '{"id":4,"name":"x-t","parent":null,"unit":"ms","start":5,"end":null}',
  );
  // The root passes no owner to the entries it opens, so they don't get it as their parent.
  expect(root.entries).toEqual([]);
});

/*
 * Writes finished timers to the console, with a colour that depends on value and unit. The end
 * hook passes on entries without a parent, and `print` then descends through their children, so a
 * group appears as one nested block.
 */
import { noop } from '../platform/noop';
import type { GroupEntry, KeeperAddon, TimingEntry, Unit } from './types';

/**
 * Must stay in ascending order, because the first limit above the weight wins. A weight of 100 or
 * more finds none and becomes 'f00'.
 */
const COLORS: readonly [below: number, color: string][] = [
  [5, 'ccc'],
  [10, '666'],
  [25, '333'],
  [50, 'f90'],
  [100, 'f60'],
];

/** Returns a more alarming colour for slower or larger values. */
const getColor = (value: number, unit: Unit): string => {
  // Brings units onto one scale: 40 KB weigh as much as 5 ms, and fewer frames per second weigh
  // more.
  const weight = unit === 'KB' ? value / 8 : unit === 'fps' ? 70 - value : value;
  return COLORS.find(([below]) => weight < below)?.[1] ?? 'f00';
};

const getLabel = (value: number, unit: Unit): string => {
  // Keeps `%c` even without a value, as it consumes the style argument that `print` passes.
  if (!unit || unit === 'none') return '%c';
  return unit === 'raw' ? `: %c${value}` : `: %c${value.toFixed(3)}${unit}`;
};

const isGroup = (entry: TimingEntry): entry is GroupEntry => 'entries' in entry;

const print = (entry: TimingEntry, badge: string): void => {
  const { name, unit, start, end } = entry;
  const difference = (end ?? 0) - start;
  // Sizes are recorded in bytes, whatever the unit's name suggests.
  const value = unit === 'KB' ? difference / 1024 : difference;
  const line = [
    `${badge}${name}${getLabel(value, unit)}`,
    `font-weight:bold;color:#${getColor(value, unit)}`,
  ];
  if (!isGroup(entry)) {
    console.log(...line);
    return;
  }
  (console.groupCollapsed ?? console.group)(...line);
  for (const child of entry.entries) print(child, badge);
  console.groupEnd();
};

/** Prints every finished top-level entry with its children. */
export const printAddon = ({ badge = '' }: { badge?: string } = {}): KeeperAddon => ({
  start: noop,
  end: (entry) => {
    // Children are skipped here, since `print` reaches them through their group.
    if (!entry.parent) print(entry, badge);
  },
});

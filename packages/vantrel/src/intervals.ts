import { isRecord } from './records';
import type { Intervals } from './types';

/**
 * Converts intervals to a record. Accepts a record, a list such as ["open:2", "close"] or comma-separated text. Items
 * without a number, or with 0, get the default value. Returns undefined for anything else.
 */
export const formatIntervals = (intervals: unknown, defaultValue: number): Intervals | undefined => {
  if (isRecord(intervals)) return intervals as Intervals;
  const items = typeof intervals === 'string' ? intervals.split(',') : intervals;
  if (!Array.isArray(items)) return undefined;
  return Object.fromEntries(
    items.map((item) => {
      const [name = '', value] = String(item).split(':');
      return [name, Number(value) || defaultValue];
    }),
  );
};

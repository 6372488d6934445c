import { isRecord } from './records';
import type { Intervals } from './types';

/**
 * Converts intervals to a record. Accepts a record, a list such as ["open:2", "close"] or comma-separated text. Items
 * without a number, or with 0, get the default value. Returns undefined for anything else.
 */
export const formatIntervals = (given: unknown, defaultValue: number): Intervals | undefined => {
  if (isRecord(given)) return given as Intervals;
  const items = typeof given === 'string' ? given.split(',') : given;
  if (!Array.isArray(items)) return undefined;
  return Object.fromEntries(
    items.map((item) => {
      const [name = '', value] = String(item).split(':');
      return [name, Number(value) || defaultValue];
    }),
  );
};

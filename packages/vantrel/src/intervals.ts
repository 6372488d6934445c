import { isRecord } from './records';
import type { Intervals } from './types';

/**
 * Intervals in their record form, from a record, a list such as ["open:2", "close"] or the same joined by ",".
 * An item without a usable value gets the default one. Nothing for any other value.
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

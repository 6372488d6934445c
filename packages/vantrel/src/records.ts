import type { PlainRecord } from './types';

/** Whether a value is a plain object, i.e. neither an array nor an instance of a class. */
export const isRecord = (value: unknown): value is PlainRecord => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * Merges records from left to right into a new one. Nested records are merged as well; all other values, including
 * arrays, are replaced.
 */
export const deepMerge = (...records: readonly object[]): PlainRecord => {
  const result: PlainRecord = {};
  for (const record of records) {
    for (const name of Object.keys(record)) {
      // Parsed JSON may contain this name, and assigning it would replace the prototype.
      if (name === '__proto__') continue;
      const value = (record as PlainRecord)[name];
      const current = result[name];
      result[name] = isRecord(current) && isRecord(value) ? deepMerge(current, value) : value;
    }
  }
  return result;
};

/** Copies a record with its nested records. Arrays are copied as well, but not their items. */
export const copyRecord = <T extends object>(record: T): T => {
  const copy = deepMerge(record);
  for (const [name, value] of Object.entries(copy)) {
    if (isRecord(value)) copy[name] = copyRecord(value);
    else if (Array.isArray(value)) copy[name] = [...value];
  }
  return copy as T;
};

/** Returns the record without fields that are null or undefined. */
export const withoutEmpty = <T extends object>(record: T): Partial<T> => {
  const result: Partial<T> = {};
  for (const name in record) {
    if (record[name] !== null && record[name] !== undefined) result[name] = record[name];
  }
  return result;
};

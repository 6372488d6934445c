import type { PlainRecord } from './types';

/** Whether a value is a plain record: no list, and no instance of a class, whose fields are its own affair. */
export const isRecord = (value: unknown): value is PlainRecord => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * Merges records from left to right into a new one: records under the same name are merged, everything else,
 * lists included, is replaced.
 */
export const deepMerge = (...records: readonly object[]): PlainRecord => {
  const result: PlainRecord = {};
  for (const record of records) {
    for (const name of Object.keys(record)) {
      // Parsed JSON may hold this name, and assigning it would exchange the prototype.
      if (name === '__proto__') continue;
      const value = (record as PlainRecord)[name];
      const current = result[name];
      result[name] = isRecord(current) && isRecord(value) ? deepMerge(current, value) : value;
    }
  }
  return result;
};

/** A copy whose nested records are copies too. Lists are copied, their items shared. */
export const copyRecord = <T extends object>(record: T): T => {
  const copy = deepMerge(record);
  for (const [name, value] of Object.entries(copy)) {
    if (isRecord(value)) copy[name] = copyRecord(value);
    else if (Array.isArray(value)) copy[name] = [...value];
  }
  return copy as T;
};

/** The record without its fields that are null or absent. */
export const withoutEmpty = <T extends object>(record: T): Partial<T> => {
  const result: Partial<T> = {};
  for (const name in record) {
    if (record[name] !== null && record[name] !== undefined) result[name] = record[name];
  }
  return result;
};

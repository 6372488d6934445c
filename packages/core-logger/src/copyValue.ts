/** Replaces a value that is neither an array nor a plain record. `path` contains the keys that lead to it. */
export type ValueCleaner = (value: unknown, path: readonly string[]) => unknown;

const isPlainRecord = (value: object): value is Record<string, unknown> => {
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
};

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Copies any value so that it can be converted to JSON. Replaces circular references by a marker. Of special objects,
 * only keeps enumerable primitive fields: an error loses its message. Null and undefined aren't passed to `clean`.
 */
export const copyValue = (
  value: unknown,
  clean: ValueCleaner = (leaf) => leaf,
  path: readonly string[] = [],
  holders: readonly object[] = [],
): unknown => {
  if (value === null || value === undefined) return value;
  if (isObject(value) && holders.includes(value)) return '<<CIRCULAR>>';
  const innerHolders = isObject(value) ? [...holders, value] : holders;
  const copyItem = (item: unknown, key: string | number): unknown =>
    copyValue(item, clean, [...path, String(key)], innerHolders);

  if (Array.isArray(value)) return value.map(copyItem);
  const copyFields = (fields: [string, unknown][]) =>
    Object.fromEntries(fields.map(([key, field]) => [key, copyItem(field, key)]));
  if (isObject(value) && isPlainRecord(value)) return copyFields(Object.entries(value));

  const cleaned = clean(value, path);
  if (typeof cleaned === 'bigint') return String(cleaned);
  if (typeof cleaned === 'function') return undefined;
  if (!isObject(cleaned) || cleaned instanceof Date) return cleaned;
  return copyFields(Object.entries(cleaned).filter(([, field]) => !isObject(field)));
};

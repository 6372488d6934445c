import { isPlainObject } from 'es-toolkit';

/** The value without the given keys at any depth. Only lists and plain records are copied. */
export function deepOmit<T>(value: T, keys: readonly string[]): T;
export function deepOmit(value: unknown, keys: readonly string[]): unknown {
  if (Array.isArray(value)) {
    return value.map((item) => deepOmit(item, keys));
  }
  if (isPlainObject(value)) {
    return Object.fromEntries(
      Object.entries(value)
        .filter(([key]) => !keys.includes(key))
        .map(([key, item]) => [key, deepOmit(item, keys)]),
    );
  }
  return value;
}

/** What the cache hands out carries type names that the back end refuses in its inputs. */
export const stripTypenames = <T>(value: T): T => deepOmit(value, ['__typename']);

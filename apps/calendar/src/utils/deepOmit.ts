import { isPlainObject } from 'es-toolkit';

/** Returns the value without the given keys at any depth. Copies arrays and plain objects, but no other values. */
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

/** Removes the type names that cached data contains, because the server rejects them in inputs. */
export const stripTypenames = <T>(value: T): T => deepOmit(value, ['__typename']);

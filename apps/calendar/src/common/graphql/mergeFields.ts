import { isReference } from '@apollo/client/utilities';
import { isPlainObject } from 'es-toolkit';

type Fields = Record<PropertyKey, unknown>;

const isRecord = (value: unknown): value is Fields => isPlainObject(value) && !isReference(value);

/** Merges the incoming fields into the stored value at any depth. Lists are replaced as a whole. */
export function mergeFields(stored: unknown, incoming: unknown): unknown {
  if (!isRecord(stored) || !isRecord(incoming)) return incoming;
  const merged: Fields = { ...stored };
  for (const [name, value] of Object.entries(incoming)) {
    merged[name] = mergeFields(stored[name], value);
  }
  return merged;
}

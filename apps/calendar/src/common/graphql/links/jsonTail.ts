import { maskField } from '@quillon-core/bridge/mask';

/**
 * Returns the last characters of a value's JSON text. Secrets are masked first, because they can't be recognized once
 * they are cut off. Only the end is serialized: responses are large, and each one is logged. The value must come from
 * JSON.
 */
export function jsonTail(value: unknown, length: number): string {
  if (typeof value !== 'object' || value === null) return (JSON.stringify(value) ?? '').slice(-length);
  const isList = Array.isArray(value);
  const entries = Object.entries(value);
  let tail = isList ? ']' : '}';
  for (let index = entries.length - 1; index >= 0 && tail.length < length; index -= 1) {
    const [name, item] = entries[index]!;
    const start = index === 0 ? (isList ? '[' : '{') : ',';
    const text = jsonTail(maskField(item, name), length);
    tail = `${start}${isList ? '' : `${JSON.stringify(name)}:`}${text}${tail}`;
  }
  if (entries.length === 0) tail = isList ? '[]' : '{}';
  return tail.slice(-length);
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Returns the value at a path of keys in external data, or undefined if the path doesn't exist. */
export const valueAt = (value: unknown, ...path: string[]): unknown =>
  path.reduce<unknown>((holder, name) => (isRecord(holder) ? holder[name] : undefined), value);

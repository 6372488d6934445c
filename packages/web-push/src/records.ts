export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value under a path of names in an outside record; undefined where the path breaks off. */
export const valueAt = (value: unknown, ...path: string[]): unknown =>
  path.reduce<unknown>((holder, name) => (isRecord(holder) ? holder[name] : undefined), value);

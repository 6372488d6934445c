/** Copies the fields of an unknown value. Returns an empty record if it isn't an object. */
export const toRecord = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? { ...value } : {};

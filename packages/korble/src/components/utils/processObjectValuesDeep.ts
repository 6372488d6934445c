/** A record with values of any kind. `process` gets nested records as fresh copies, which it may change. */
export type DeepRecord = { [key: string]: unknown };

const isRecord = (value: unknown): value is DeepRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Copies a record with `process` applied to every value at every depth, the members of a nested record before the
 * record itself.
 */
export function processObjectValuesDeep(
  record: Readonly<DeepRecord>,
  process: (value: unknown) => unknown,
): DeepRecord {
  const result: DeepRecord = {};
  for (const key in record) {
    const value = record[key];
    result[key] = process(isRecord(value) ? processObjectValuesDeep(value, process) : value);
  }
  return result;
}

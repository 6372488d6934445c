/** Fields that may contain what users have written. */
const SENSITIVE_KEYS = new Set(['body', 'subject', 'name', 'title', 'titlePlural', 'description']);

const MAX_DEPTH = 10;

const lengthOf = (value: unknown): number | undefined =>
  typeof value === 'string' || Array.isArray(value) ? value.length : undefined;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const isLogged = (value: unknown, depth: number): boolean =>
  typeof value !== 'object' || (depth <= MAX_DEPTH && !(value && 'nodeType' in value));

/**
 * Returns a plain copy of a logged argument. Replaces sensitive fields with their length, omits DOM nodes and objects
 * that are nested too deeply, and converts arrays to records keyed by index.
 */
export const sanitizeLogArgs = (argument: unknown, depth = 0): unknown => {
  if (!isObject(argument)) return argument;
  const value =
    'toLogJSON' in argument && typeof argument.toLogJSON === 'function' ? argument.toLogJSON() : argument;
  if (!isObject(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([key, member]) => SENSITIVE_KEYS.has(key) || isLogged(member, depth))
      .map(([key, member]) => [
        key,
        SENSITIVE_KEYS.has(key) ? lengthOf(member) : sanitizeLogArgs(member, depth + 1),
      ]),
  );
};

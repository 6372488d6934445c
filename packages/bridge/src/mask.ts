/** Stands in diagnostics where a session id or a token was. */
export const CUT = '<<CUT>>';

const SECRET_NAME = /^plovrek$|^authorization$|token/i;

/**
 * "plovrek=…", "access_token=…" and the like, up to the end of the value. The equals sign may be
 * percent-encoded: an address can travel inside another one. What is already masked stays as it is, so
 * that a masked line can be quoted in another. Names are bounded to keep long texts linear.
 */
const SECRET_PARAMETER = /((?:plovrek|token[^\s?&#="]{0,64}?)(?:=|%(?:25)*3D))(?!<<CUT>>)[^&#\s]+/gi;

/** The same in JSON text, whose quotes may be escaped once or more; the value is a text or a number. */
const SECRET_JSON_FIELD =
  /((?:plovrek|authorization|token[^"\\]{0,64})\\*"\s*:\s*)(?:(\\*")(?!<<CUT>>)(?:[^"\\]|\\+(?=[^"\\]))+|-?\d[\d.]*)/gi;

/** Whether a field or a query parameter of this name holds a secret. */
export const isSecretName = (name: string): boolean => SECRET_NAME.test(name);

/** Masks the secrets inside an address, a log line or a JSON text. */
export const maskText = (text: string): string =>
  text.replace(SECRET_JSON_FIELD, `$1$2${CUT}`).replace(SECRET_PARAMETER, `$1${CUT}`);

const hasToJSON = (value: object): value is { toJSON: () => unknown } =>
  'toJSON' in value && typeof value.toJSON === 'function';

const copy = (value: unknown, copies: Map<object, unknown>): unknown => {
  if (typeof value === 'string') return maskText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (copies.has(value)) return copies.get(value);

  if (Array.isArray(value)) {
    const list: unknown[] = [];
    copies.set(value, list);
    for (const item of value) list.push(copy(item, copies));
    return list;
  }

  if (hasToJSON(value)) {
    const json = value.toJSON();
    if (json !== value) return copy(json, copies);
  }

  const record: Record<string, unknown> = {};
  copies.set(value, record);
  // What an error says is not enumerable: JSON would show an empty record.
  const fields =
    value instanceof Error
      ? { ...value, name: value.name, message: value.message, stack: value.stack }
      : value;
  for (const [name, field] of Object.entries(fields)) {
    const isSecret = isSecretName(name) && field !== null && field !== undefined;
    record[name] = isSecret ? CUT : copy(field, copies);
  }
  return record;
};

/**
 * A copy of anything that is about to be logged, without session ids and tokens. Dates stay dates, errors
 * become records, and a record that contains itself gives a copy that contains itself. Never throws.
 */
export const mask = (value: unknown): unknown => {
  try {
    return copy(value, new Map());
  } catch (error) {
    return `unreadable value: ${maskText(String(error))}`;
  }
};

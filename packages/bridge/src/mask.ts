/** Replaces session ids and tokens in diagnostics. */
export const CUT = '<<CUT>>';

const SECRET_NAME = /^plovrek$|^authorization$|token/i;

/**
 * Matches "plovrek=…", "access_token=…" and the like, up to the end of the value. The equals sign may be
 * percent-encoded, because a URL can contain another one. Values that are already masked don't match, so that a masked
 * line can be quoted in another. The length of names is limited to keep matching linear in long texts.
 */
const SECRET_PARAMETER = /((?:plovrek|token[^\s?&#="]{0,64}?)(?:=|%(?:25)*3D))(?!<<CUT>>)[^&#\s]+/gi;

/** Matches secret fields in JSON text, whose quotes may be escaped repeatedly. The value is a string or a number. */
const SECRET_JSON_FIELD =
  /((?:plovrek|authorization|token[^"\\]{0,64})\\*"\s*:\s*)(?:(\\*")(?!<<CUT>>)(?:[^"\\]|\\+(?=[^"\\]))+|-?\d[\d.]*)/gi;

/** Matches a user and a password before the host of a URL, which may be encoded inside another URL. */
const CREDENTIALS = /((?:\/|%(?:25)*2F){2})(?:(?!%(?:25)*(?:2F|3F|23))[^\s/?#&"\\<>])+(?:@|%(?:25)*40)/gi;

/** Matches the path of the page that imports a calendar and the calendar's link in it, also inside another URL. */
const IMPORT_PAGE =
  /((?:\/|%(?:25)*2F)calendar(?:\/|%(?:25)*2F)import(?:\/|%(?:25)*2F))(?!<<CUT>>)([^\s/?#&"\\<>]+)/gi;

/** Matches the link of an imported calendar in JSON text, in the same fields as `isCalendarLink`. */
const CALENDAR_LINK_JSON_FIELD = /("(?:URL|variables\\*"\s*:\s*{\s*\\*"url)\\*"\s*:\s*\\*")([^"\\]+)/g;

/** Reduces the link of an imported calendar to its origin, because anybody with the full link can read the calendar. */
const toOrigin = (link: string): string => {
  try {
    const { protocol, host } = new URL(link);
    return `${protocol}//${host}`;
  } catch {
    return CUT;
  }
};

/** Same as `toOrigin`, for a link that is part of a path and encoded once or more. */
const toPathOrigin = (link: string): string => {
  try {
    let address = link;
    while (/^[a-z]+%/i.test(address)) address = decodeURIComponent(address);
    const origin = toOrigin(address);
    return origin === CUT ? CUT : encodeURIComponent(origin);
  } catch {
    return CUT;
  }
};

/** Whether a field contains the link of an imported calendar. `holder` is the name of the record around the field. */
const isCalendarLink = (name: string, holder: string): boolean =>
  name === 'URL' || (name === 'url' && holder === 'variables');

/** Names of fields that contain an error's text. The error reporter uses "value". */
const ERROR_TEXT_NAME = /^(?:error|message|stack|value)$/;

/** Matches a URL in an error's text. In JSON, slashes may be escaped, and an escaped line break or quote may follow. */
const QUOTED_ADDRESS = /\b(?:[a-z][a-z\d+.-]{1,20}:\\?\/\\?\/|www\.)(?:[^\s"<>\\]|\\(?![nrt"]))+/gi;

/** Matches the URL of a script that failed to load, or of one in a stack trace, with line and column. */
const SCRIPT = /^[^?#]+\.js[\d:),]*$/;

/** Whether a field or a query parameter of this name holds a secret. */
export const isSecretName = (name: string): boolean => SECRET_NAME.test(name);

/** Masks the secrets in a URL, a log line or JSON text. */
export const maskText = (text: string): string =>
  text
    .replace(CALENDAR_LINK_JSON_FIELD, (_, name, link) => name + toOrigin(link))
    .replace(IMPORT_PAGE, (_, path, link) => path + toPathOrigin(link))
    .replace(CREDENTIALS, '$1')
    .replace(SECRET_JSON_FIELD, `$1$2${CUT}`)
    .replace(SECRET_PARAMETER, `$1${CUT}`);

/** Masks an error's text, including URLs: a server that can't read a calendar's link may quote it in the error. */
export const maskErrorText = (text: string): string =>
  maskText(text.replace(QUOTED_ADDRESS, (address) => (SCRIPT.test(address) ? address : toOrigin(address))));

/** Returns what may be logged of a field. `name` is the field's name, `holder` that of the record around it. */
export const maskField = (value: unknown, name: string, holder = ''): unknown => {
  if (value === null || value === undefined) return value;
  if (isSecretName(name)) return CUT;
  if (typeof value !== 'string') return value;
  if (isCalendarLink(name, holder)) return toOrigin(value);
  return ERROR_TEXT_NAME.test(name) ? maskErrorText(value) : maskText(value);
};

const hasToJSON = (value: object): value is { toJSON: () => unknown } =>
  'toJSON' in value && typeof value.toJSON === 'function';

const copy = (original: unknown, copies: Map<object, unknown>, name = '', holder = ''): unknown => {
  const value = maskField(original, name, holder);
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
    if (json !== value) return copy(json, copies, name, holder);
  }

  const record: Record<string, unknown> = {};
  copies.set(value, record);
  // The name, message and stack of an error aren't enumerable, so JSON would show an empty record.
  const fields =
    value instanceof Error
      ? { ...value, name: value.name, message: value.message, stack: value.stack }
      : value;
  for (const [fieldName, field] of Object.entries(fields)) {
    record[fieldName] = copy(field, copies, fieldName, name);
  }
  return record;
};

/**
 * Copies a value for logging, without session ids and tokens. Dates remain dates, errors become records, and circular
 * references are kept. Never throws.
 */
export const mask = (value: unknown): unknown => {
  try {
    return copy(value, new Map());
  } catch (error) {
    return `unreadable value: ${maskText(String(error))}`;
  }
};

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

/** A user and a password before the name of a host; the address may travel inside another one. */
const CREDENTIALS = /((?:\/|%(?:25)*2F){2})(?:(?!%(?:25)*(?:2F|3F|23))[^\s/?#&"\\<>])+(?:@|%(?:25)*40)/gi;

/** The page that imports a calendar has its link in the path. Its address may travel inside another one. */
const IMPORT_PAGE =
  /((?:\/|%(?:25)*2F)calendar(?:\/|%(?:25)*2F)import(?:\/|%(?:25)*2F))(?!<<CUT>>)([^\s/?#&"\\<>]+)/gi;

/** The link of an imported calendar in JSON text, by the names that `isCalendarLink` knows. */
const CALENDAR_LINK_JSON_FIELD = /("(?:URL|variables\\*"\s*:\s*{\s*\\*"url)\\*"\s*:\s*\\*")([^"\\]+)/g;

/** Whoever has the link of an imported calendar can read it: diagnostics show only where it leads. */
const toOrigin = (link: string): string => {
  try {
    const { protocol, host } = new URL(link);
    return `${protocol}//${host}`;
  } catch {
    return CUT;
  }
};

/** The same for a link that is a part of a path, encoded once or more. */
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

/** Whether a field holds the link of an imported calendar, by its name and that of the record around it. */
const isCalendarLink = (name: string, holder: string): boolean =>
  name === 'URL' || (name === 'url' && holder === 'variables');

/** Fields with what an error says, "value" by the error reporter's name for it. */
const ERROR_TEXT_NAME = /^(?:error|message|stack|value)$/;

/** In JSON text its slashes may be escaped, and an escaped line break or quote may follow. */
const QUOTED_ADDRESS = /\b(?:[a-z][a-z\d+.-]{1,20}:\\?\/\\?\/|www\.)(?:[^\s"<>\\]|\\(?![nrt"]))+/gi;

/** A script that did not load, or one in a stack, with line and column. */
const SCRIPT = /^[^?#]+\.js[\d:),]*$/;

/** Whether a field or a query parameter of this name holds a secret. */
export const isSecretName = (name: string): boolean => SECRET_NAME.test(name);

/** Masks the secrets inside an address, a log line or a JSON text. */
export const maskText = (text: string): string =>
  text
    .replace(CALENDAR_LINK_JSON_FIELD, (_, name, link) => name + toOrigin(link))
    .replace(IMPORT_PAGE, (_, path, link) => path + toPathOrigin(link))
    .replace(CREDENTIALS, '$1')
    .replace(SECRET_JSON_FIELD, `$1$2${CUT}`)
    .replace(SECRET_PARAMETER, `$1${CUT}`);

/** Masks what an error says. A server that cannot read a calendar's link may quote it. */
export const maskErrorText = (text: string): string =>
  maskText(text.replace(QUOTED_ADDRESS, (address) => (SCRIPT.test(address) ? address : toOrigin(address))));

/** What may be logged of a value, given the names of its field and of the record around it. */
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
  // What an error says is not enumerable: JSON would show an empty record.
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

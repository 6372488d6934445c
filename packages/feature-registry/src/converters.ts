/** Converts a value. Returns the fallback for invalid values, unless the type has its own value for them, e.g. NaN. */
export type Converter<Result> = (value: unknown, fallback: null) => Result;

export interface URLOptions {
  /** Pattern that the URL must match. */
  regexp?: RegExp;
}

const SECONDS: Record<string, number> = { s: 1, m: 60, h: 3600, d: 86_400, w: 604_800 };

const isAbsent = (value: unknown): value is null | undefined => value === null || value === undefined;

export const toText: Converter<string> = (value) => (isAbsent(value) ? '' : String(value));

export const toURLText: Converter<string> = (value, fallback) => encodeURIComponent(toText(value, fallback));

export const toInt: Converter<number> = (value) => {
  const text = String(value);
  return /^-?Infinity$/.test(text) ? Number(text) : Number.parseInt(text, 10);
};

export const toFloat: Converter<number> = (value) =>
  isAbsent(value) ? Number.NaN : Number.parseFloat(String(value).replace(',', '.'));

export const toBoolean: Converter<boolean> = (value) => /^(?:true|t|1)$/i.test(String(value));

/** Converts text such as "1.5h" to seconds. Numbers without a known unit count as seconds. */
export const toDuration: Converter<number> = (value) => {
  const text = String(value);
  const unit = /^[\d.]+([smhdw])$/.exec(text)?.[1] ?? 's';
  return Number.parseFloat(text) * (SECONDS[unit] ?? 1) || 0;
};

/** Parses JSON text, which may be enclosed in double quotes. */
export const toJSON: Converter<unknown> = (value, fallback) => {
  if (typeof value === 'object') return value ?? fallback;
  if (typeof value !== 'string') return fallback;
  try {
    return JSON.parse(value.startsWith('"') ? value.slice(1, -1) : value);
  } catch {
    return fallback;
  }
};

export const toRegExp: Converter<RegExp | null> = (value) => {
  try {
    return new RegExp((value ?? '') as string | RegExp, '');
  } catch {
    return null;
  }
};

/** Accepts web URLs, including relative ones, and returns them unchanged. */
export const createURLConverter =
  ({ regexp }: URLOptions = {}): Converter<string | null> =>
  (value, fallback) => {
    const address = toText(value, fallback);
    if (!address) return fallback;
    try {
      const { protocol } = new URL(address, globalThis.location?.href);
      const isAllowed = /^https?:$/.test(protocol) && (!regexp || address.search(regexp) >= 0);
      return isAllowed ? address : fallback;
    } catch {
      return fallback;
    }
  };

export const createEnumConverter =
  <Item>(items: ArrayLike<Item>): Converter<Item | null> =>
  (value, fallback) =>
    Array.from(items).find((item) => item === value) ?? fallback;

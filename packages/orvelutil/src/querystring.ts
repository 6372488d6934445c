interface StringifyOptions {
  encode?: boolean;
  /** Omits null values instead of writing their keys without a value. */
  skipNull?: boolean;
}

/** {a: 1, b: [2, 3]} → "a=1&b[]=2&b[]=3", with keys and values encoded. */
export const stringify = (data: unknown, { encode = true, skipNull = false }: StringifyOptions = {}) => {
  if (typeof data !== 'object' || data === null) {
    return '';
  }
  const write = (value: unknown) => (encode ? encodeURIComponent(String(value)) : String(value));
  return Object.entries(data)
    .flatMap(([key, value]) => {
      if (value === undefined || (value === null && skipNull)) {
        return [];
      }
      if (Array.isArray(value)) {
        return value.map((item) => `${write(key)}[]=${write(item)}`);
      }
      return `${write(key)}=${value === null ? '' : write(value)}`;
    })
    .join('&');
};

/** Parses the output of `stringify`. All values are returned as text. */
export const parse = (text: string): Record<string, string | string[]> => {
  const params = new URLSearchParams(text);
  return Object.fromEntries(
    [...params.keys()].map((key) =>
      key.endsWith('[]') ? [key.slice(0, -2), params.getAll(key)] : [key, params.get(key) ?? ''],
    ),
  );
};

export const querystring = { parse, stringify };

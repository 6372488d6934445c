/** Decoded query parameters of a URL. */
export type QueryParams = Readonly<Record<string, string>>;

/** Converts a value to an unencoded query parameter: dates to ISO strings, arrays and objects to JSON. */
export function toParamText(value: unknown): string | undefined {
  if (value === undefined || value === null) {
    return undefined;
  }
  if (value instanceof Date) {
    return value.toISOString();
  }
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** Appends query parameters to a URL. Skips nullish values and empty strings. */
export function setUrlParams(baseString: string, params: object): string {
  const pairs = Object.entries(params).flatMap(([name, value]) => {
    const text = toParamText(value);
    return text ? [`${name}=${encodeURIComponent(text)}`] : [];
  });
  return pairs.length ? `${baseString}?${pairs.join('&')}` : baseString;
}

/** Parses a query string, with "+" as a space. If a name occurs more than once, the last value wins. */
export const getQueryParams = (search: string): QueryParams =>
  Object.fromEntries(new URLSearchParams(search));

/** The inverse of `getQueryParams`. Unlike `setUrlParams`, keeps empty strings. */
export const getQueryString = (params: Readonly<Record<string, unknown>>): string =>
  new URLSearchParams(
    Object.entries(omitNullish(params)).map(([name, value]): [string, string] => [name, String(value)]),
  ).toString();

type WithoutNullish<T> = { [Key in keyof T]?: Exclude<T[Key], null | undefined> };

export const omitNullish = <T extends object>(record: T): WithoutNullish<T> =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined && value !== null),
  ) as WithoutNullish<T>;

/** The parameters of an address as decoded texts. */
export type QueryParams = Readonly<Record<string, string>>;

/** A value as an address carries it, not yet encoded: dates in ISO form, lists and records as JSON. */
export function toParamText(value: unknown): string | undefined {
  if (value === undefined || value === null) {
    return undefined;
  }
  if (value instanceof Date) {
    return value.toISOString();
  }
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** The address with its parameters; those without a value, empty texts included, are left out. */
export function setUrlParams(baseString: string, params: object): string {
  const pairs = Object.entries(params).flatMap(([name, value]) => {
    const text = toParamText(value);
    return text ? [`${name}=${encodeURIComponent(text)}`] : [];
  });
  return pairs.length ? `${baseString}?${pairs.join('&')}` : baseString;
}

/** Reads a query string by the rules of forms ("+" is a blank); the last of equal names counts. */
export const getQueryParams = (search: string): QueryParams =>
  Object.fromEntries(new URLSearchParams(search));

/** The counterpart of `getQueryParams`; empty texts stay. */
export const getQueryString = (params: Readonly<Record<string, unknown>>): string =>
  new URLSearchParams(
    Object.entries(omitNullish(params)).map(([name, value]): [string, string] => [name, String(value)]),
  ).toString();

type WithoutNullish<T> = { [Key in keyof T]?: Exclude<T[Key], null | undefined> };

export const omitNullish = <T extends object>(record: T): WithoutNullish<T> =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined && value !== null),
  ) as WithoutNullish<T>;

import { restoreLaunchParams } from './launchParams';

export type UrlParam = string | number | boolean | null | object;

/** Ids can look like numbers, and parsing would change them: "10.50" to 10.5, "1234e005" to 123400000. */
const ID_PARAMS: readonly string[] = ['uid', 'calendar', 'recurrenceId'];

function readValue(name: string, raw: string): UrlParam {
  try {
    const value = JSON.parse(raw) as UrlParam;
    if (typeof value !== 'number') return value;
    // Larger numbers would lose digits.
    return ID_PARAMS.includes(name) || Math.abs(value) > Number.MAX_SAFE_INTEGER ? raw : value;
  } catch {
    try {
      return decodeURIComponent(raw);
    } catch {
      return raw;
    }
  }
}

export type LaunchParams = Readonly<Record<string, UrlParam>>;

/**
 * Returns the parameters of a URL, including those in its fragment. Parses values that are valid JSON.
 * @deprecated Use `getQueryParams`, which returns every value as a decoded string.
 */
export function getUrlParams(url: string): Record<string, UrlParam> {
  const params: Record<string, UrlParam> = {};
  for (const [, name = '', raw = ''] of url.matchAll(/[?&]+([^=&]+)=([^&]*)/g)) {
    params[name] = readValue(name, raw);
  }
  return params;
}

if (typeof window !== 'undefined') restoreLaunchParams();

/**
 * The parameters of the URL that the client was launched with. Navigation doesn't change them. A reload only keeps
 * those that describe the host and the user, and takes the others from the current URL.
 */
export const urlParams: LaunchParams =
  typeof window === 'undefined' ? {} : getUrlParams(window.location.href);

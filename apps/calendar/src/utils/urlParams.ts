import { restoreLaunchParams } from './launchParams';

export type UrlParam = string | number | boolean | null | object;

/** Ids can look like numbers: "10.50" and "1234e005" would come out as others. */
const ID_PARAMS: readonly string[] = ['uid', 'calendar', 'recurrenceId'];

function readValue(name: string, raw: string): UrlParam {
  try {
    const value = JSON.parse(raw) as UrlParam;
    if (typeof value !== 'number') return value;
    // Too big a number would lose some of its digits.
    return ID_PARAMS.includes(name) || Math.abs(value) > Number.MAX_SAFE_INTEGER ? raw : value;
  } catch {
    try {
      return decodeURIComponent(raw);
    } catch {
      return raw;
    }
  }
}

/** Launch parameters by name. */
export type LaunchParams = Readonly<Record<string, UrlParam>>;

/**
 * The parameters of an address, fragment included; values that read as JSON become JSON values.
 * @deprecated `getQueryParams` keeps every value as decoded text.
 */
export function getUrlParams(url: string): Record<string, UrlParam> {
  const params: Record<string, UrlParam> = {};
  for (const [, name = '', raw = ''] of url.matchAll(/[?&]+([^=&]+)=([^&]*)/g)) {
    params[name] = readValue(name, raw);
  }
  return params;
}

if (typeof window !== 'undefined') restoreLaunchParams();

/** The launch parameters: those of the page's first address, whatever routing does to it later. A reload keeps them. */
export const urlParams: LaunchParams =
  typeof window === 'undefined' ? {} : getUrlParams(window.location.href);

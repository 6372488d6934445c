export type UrlParam = string | number | boolean | null | object;

function readValue(raw: string): UrlParam {
  try {
    const value = JSON.parse(raw) as UrlParam;
    // Ids can read as numbers too big to keep all their digits: "12345678901234567890", "12e4567".
    return typeof value === 'number' && Math.abs(value) > Number.MAX_SAFE_INTEGER ? raw : value;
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
    params[name] = readValue(raw);
  }
  return params;
}

/** The launch parameters: those of the page's first address, whatever routing does to it later. */
export const urlParams: LaunchParams =
  typeof window === 'undefined' ? {} : getUrlParams(window.location.href);

export type AddressParams = Record<string, unknown>;

interface Client {
  host: string;
  clientId: string;
  lang: string;
}

/** The URL to which the server redirects users. */
const redirectAddress = (): string => `${window.location.protocol}//${window.location.host}`;

/** Returns the URL of a page of the OAuth server. Omits parameters that are null, undefined or functions. */
export const serverAddress = (
  { host, clientId, lang }: Client,
  endpoint: string,
  params: AddressParams,
): string => {
  let address = `${endpoint}?client_id=${clientId}&redirect_uri=${redirectAddress()}`;
  if (!params.lang) address += `&lang=${lang}`;
  if (!/^https?:/.test(address)) address = `${host}/${address}`;

  const query = Object.entries(params)
    .filter(([, value]) => value !== null && value !== undefined && typeof value !== 'function')
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return `${address}&${query.join('&')}`;
};

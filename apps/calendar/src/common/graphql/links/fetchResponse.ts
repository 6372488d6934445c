import type { AxiosResponse } from 'axios';
import { getHttpStatus } from '../../transport/TransportService';

/** Request options that the terminating links pass to `oauthFetch` and `sessionFetch`. */
export interface FetchOptions {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  signal?: AbortSignal;
}

/**
 * A response for the links. Its body is already parsed by the HTTP client: serializing a day's events only to parse
 * them again would take a slow phone longer than the rest of the chain.
 */
export interface FetchResponse {
  /** 0 if there was no usable response. */
  status: number;
  statusText: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  /** The parsed JSON, or the text if it isn't JSON. Undefined if the response is empty. */
  body?: unknown;
}

export const lowerCaseNames = (headers: Record<string, unknown> = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]));

export const toFetchResponse = (response: AxiosResponse<unknown>): FetchResponse => ({
  status: getHttpStatus(response),
  statusText: response.statusText,
  headers: lowerCaseNames(response.headers),
  body: response.data === null || response.data === '' ? undefined : response.data,
});

export const emptyResponse: FetchResponse = { status: 0, statusText: 'UNKNOWN', headers: {} };

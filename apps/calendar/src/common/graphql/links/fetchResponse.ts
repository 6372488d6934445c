import type { AxiosResponse } from 'axios';
import { getExchangeStatus } from '../../transport/TransportService';

/** What the last link of a chain hands to its fetch adapter. */
export interface FetchOptions {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  signal?: AbortSignal;
}

/**
 * An answer as the links read it. The body is what the HTTP client has parsed already: writing a day's events out
 * as text only to parse them again would cost a slow phone more than the rest of the chain.
 */
export interface FetchResponse {
  /** 0 when there was no real answer. */
  status: number;
  statusText: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  /** A record, a list, or the text that is no JSON; undefined when empty. */
  body?: unknown;
}

export const lowerCaseNames = (headers: Record<string, unknown> = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]));

export const toFetchResponse = (response: AxiosResponse<unknown>): FetchResponse => ({
  status: getExchangeStatus(response),
  statusText: response.statusText,
  headers: lowerCaseNames(response.headers),
  body: response.data === null || response.data === '' ? undefined : response.data,
});

export const emptyResponse: FetchResponse = { status: 0, statusText: 'UNKNOWN', headers: {} };

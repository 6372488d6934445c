import type { AxiosResponse } from 'axios';
import type { TransportRequest, TransportResult } from '../transport/TransportService';

/** The scheme in the `Authorization` header. */
export enum OauthTokenType {
  Bearer = 'Bearer',
  Konvo = 'KonvoToken',
}

/** Tells whether the server refused the token. */
export type TokenErrorTest = (result: Pick<TransportResult, 'response' | 'error'>) => boolean;

export interface OAuthRequestConfig {
  /** Path under the base address. */
  endpoint: string;
  /** Default: the service's own base address. */
  baseUrl?: string;
  /** "POST" puts the parameters into the body, any other method into the query. */
  method: string;
  /** Names the API in the counters. */
  apiPrefix: string;
  /** Whether the token is sent in the `Authorization` header or as the `access_token` parameter. */
  authorizationType?: 'header' | 'param';
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
  /** Overrides parts of the request, such as the URL, the body or the abort signal. */
  clientConfig?: TransportRequest;
  isTokenError?: TokenErrorTest;
  /** How many times a rejected request is retried with a new token. Defaults to 3. */
  maxRetry?: number;
}

/** Holds the OAuth token. There is one instance for the whole page. */
export interface OAuthService {
  /** Null until the first token arrives. */
  readonly accessToken: string | null;
  getAuthorizationHeader(): string;
  /** Sends a signed request; rejects with the transport's failure. */
  request(config: OAuthRequestConfig): Promise<AxiosResponse<unknown>>;
  /** Resolves when there is a token. */
  fetchToken(): Promise<void>;
  refreshToken(): Promise<void>;
}

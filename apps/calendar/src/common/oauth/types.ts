import type { AxiosResponse } from 'axios';
import type { TransportRequest, TransportResult } from '../transport/TransportService';

/** The scheme word of the Authorization header. */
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
  /** Where the token travels: in the Authorization header, or as the parameter `access_token`. */
  authorizationType?: 'header' | 'param';
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
  /** Laid over the finished request: a full address, a ready body, an abort signal. */
  clientConfig?: TransportRequest;
  isTokenError?: TokenErrorTest;
  /** How often a refused request is sent again with a fresh token; 3 when absent. */
  maxRetry?: number;
}

/** The page's one holder of the OAuth token. */
export interface OAuthService {
  /** Null until the first token arrives. */
  readonly accessToken: string | null;
  getAuthorizationHeader(): string;
  /** Sends a signed request; rejects with the transport's failure. */
  request(config: OAuthRequestConfig): Promise<AxiosResponse<unknown>>;
  /** Resolves once a token is held. */
  fetchToken(): Promise<void>;
  refreshToken(): Promise<void>;
}

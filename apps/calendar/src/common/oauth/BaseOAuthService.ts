import type { AxiosResponse } from 'axios';
import type { Logger } from '../logger/Logger';
import type { TransportRequest, TransportService } from '../transport/TransportService';
import { asyncThrottle } from './asyncThrottle';
import { type OAuthRequestConfig, type OAuthService, OauthTokenType } from './types';

const DEFAULT_MAX_RETRY = 3;
const REFRESH_TIMEOUT = 30_000;

export interface BaseOAuthOptions {
  transportService: Pick<TransportService, 'call'>;
  loggerService: Logger;
  /** Base address of the signed requests. */
  oauthUrl: string;
  tokenType?: OauthTokenType;
  /** Minimum time between the starts of two token refreshes, in ms. */
  refreshTokenDelay?: number;
}

/** Signs requests. If the server rejects the token, the service gets a new one and retries the request. */
export abstract class BaseOAuthService implements OAuthService {
  accessToken: string | null = null;
  protected readonly transportService: Pick<TransportService, 'call'>;
  protected readonly loggerService: Logger;
  protected readonly oauthUrl: string;
  protected tokenType: OauthTokenType;
  /** Refreshes the token. Concurrent calls share one refresh. */
  protected readonly refreshTokenWithDelay: () => Promise<void>;

  constructor(options: BaseOAuthOptions) {
    const { tokenType = OauthTokenType.Bearer, refreshTokenDelay = 10_000 } = options;
    this.transportService = options.transportService;
    this.loggerService = options.loggerService;
    this.oauthUrl = options.oauthUrl;
    this.tokenType = tokenType;
    this.refreshTokenWithDelay = asyncThrottle(() => this.refreshWithTimeout(), refreshTokenDelay);
  }

  abstract fetchToken(): Promise<void>;
  abstract refreshToken(): Promise<void>;

  getAuthorizationHeader(): string {
    return `${this.tokenType} ${this.accessToken}`;
  }

  async request(config: OAuthRequestConfig, retryCount = 0): Promise<AxiosResponse<unknown>> {
    const { apiPrefix, isTokenError, maxRetry = DEFAULT_MAX_RETRY } = config;
    const token = this.accessToken;
    const result = await this.transportService.call(apiPrefix, this.sign(config));

    if (retryCount < maxRetry && isTokenError?.(result)) {
      try {
        // Another request may have renewed the token in the meantime. The next refresh would be delayed.
        if (this.accessToken === token) await this.refreshTokenWithDelay();
      } catch {
        this.loggerService.send('refresh_token_failed');
      }
      return this.request(config, retryCount + 1);
    }
    if (result.error) throw result.error;
    return result.response;
  }

  /** Called when a refresh has timed out, so that the next one doesn't wait for the same response. */
  protected onRefreshTimeout(): void {}

  /** Refreshes the token with a timeout. Later requests wait for a running refresh, which must not hang forever. */
  private refreshWithTimeout(): Promise<void> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        reject(new Error('refresh token timeout'));
        this.onRefreshTimeout();
      }, REFRESH_TIMEOUT);
      this.refreshToken()
        .then(resolve, reject)
        .finally(() => clearTimeout(timer));
    });
  }

  private sign(config: OAuthRequestConfig): TransportRequest {
    const { baseUrl = this.oauthUrl, endpoint, method, params, authorizationType = 'header' } = config;
    const slot = method === 'POST' ? 'data' : 'params';
    const request: TransportRequest = {
      url: `${baseUrl}/${endpoint.replace(/^\//, '')}`,
      method,
      headers: { 'Content-Type': 'application/json; charset=UTF-8', ...config.headers },
      [slot]: { ...params },
      ...config.clientConfig,
    };
    // The session's CSRF token must not be sent to the OAuth servers.
    const { 'x-csrf-token': _, ...headers } = request.headers as Record<string, string>;

    if (authorizationType === 'header') {
      return { ...request, headers: { ...headers, Authorization: this.getAuthorizationHeader() } };
    }
    const values: unknown = request[slot];
    const fields = typeof values === 'string' ? (JSON.parse(values) as object) : (values as object);
    const token = this.accessToken;
    // The messenger expects the token under this name, too. It may have been renewed since the request was written.
    const sessionId = 'plovrek' in fields && { plovrek: token };
    return { ...request, headers, [slot]: { ...fields, ...sessionId, access_token: token } };
  }
}

import { type BridgeEvent, BridgeEventType, send, subscribe } from '@quillon-core/bridge';
import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import { BaseOAuthService } from './BaseOAuthService';
import type { OAuthRequestConfig } from './types';

const NO_TOKEN = 'call_bridge_oauth_request_without_token';

interface PendingFetch {
  promise: Promise<void>;
  resolve: () => void;
  reject: (reason: unknown) => void;
}

/** Gets the token from the host app. Most hosts send the first one on their own. A new one must be requested. */
export class BridgeOAuthApiService extends BaseOAuthService {
  private setOauthTokenSubscription: PendingFetch | null = null;
  private isListening = false;

  /** Waits for the host's token without a timeout. */
  fetchToken(): Promise<void> {
    this.listen();
    return this.accessToken ? Promise.resolve() : this.waitForToken();
  }

  refreshToken(): Promise<void> {
    this.listen();
    if (this.setOauthTokenSubscription) return this.setOauthTokenSubscription.promise;
    const token = this.waitForToken();
    const requestToken = async () => send('RefreshOauthToken');
    requestToken().catch(() => this.failFetch());
    return token;
  }

  override async request(config: OAuthRequestConfig, retryCount = 0): Promise<AxiosResponse<unknown>> {
    if (this.accessToken || !navigator.onLine) return super.request(config, retryCount);
    this.loggerService.log.add(NO_TOKEN);
    // The host had no token, perhaps because it was offline. Ask again, so that a later request finds one. But don't
    // ask while a response is pending: the timeout of the refresh would end the wait for the first token.
    if (!this.setOauthTokenSubscription) this.refreshTokenWithDelay().catch(() => {});
    return {
      data: null,
      status: 0,
      statusText: NO_TOKEN,
      headers: config.headers ?? {},
      config: config as unknown as InternalAxiosRequestConfig,
    };
  }

  setToken(token: string): void {
    this.accessToken = token;
  }

  protected override onRefreshTimeout(): void {
    this.failFetch();
  }

  private waitForToken(): Promise<void> {
    if (!this.setOauthTokenSubscription) {
      let settle: Pick<PendingFetch, 'resolve' | 'reject'> | undefined;
      const promise = new Promise<void>((resolve, reject) => {
        settle = { resolve, reject };
      });
      this.setOauthTokenSubscription = { promise, ...settle! };
    }
    return this.setOauthTokenSubscription.promise;
  }

  private failFetch(): void {
    this.takePendingFetch()?.reject('set oauth token failed');
  }

  private takePendingFetch(): PendingFetch | null {
    const pending = this.setOauthTokenSubscription;
    this.setOauthTokenSubscription = null;
    return pending;
  }

  private listen(): void {
    if (this.isListening) return;
    this.isListening = true;
    subscribe(({ type, payload }: BridgeEvent) => {
      if (type === BridgeEventType.SetOauthToken && typeof payload === 'string' && payload) {
        this.setToken(payload);
        this.takePendingFetch()?.resolve();
      } else if (type === BridgeEventType.SetOauthToken || type === BridgeEventType.SetOauthTokenFailed) {
        this.failFetch();
      }
    });
  }
}

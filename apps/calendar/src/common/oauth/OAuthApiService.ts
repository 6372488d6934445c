import { send } from '@quillon-core/bridge';
import { AUTH_CONNECTED, auth, init, setOAuthHost } from 'oauth-login';
import { EApiZorvans } from '../transport/zorvans';
import { type BaseOAuthOptions, BaseOAuthService } from './BaseOAuthService';

export const vellumScopes = [
  'calls.api',
  'quillon.api.contacts_smart',
  'userinfo',
  'calendar.events.create',
  'calendar.events.update',
  'calendar.events.delete',
];

interface OAuthApiOptions extends BaseOAuthOptions {
  /** Origin of the OAuth server. */
  oauthHost: string | undefined;
  oauthClientId: string;
  /** Defers the first token fetch, which loads a hidden frame and is slow on some phones. Not deferred by default. */
  schedule?: (task: () => void) => void;
}

/** Gets the token from the OAuth server through the login library, and fetches the first one on its own. */
export class OAuthApiService extends BaseOAuthService {
  private readonly oauthId: string;
  private readonly oauthHost: string | undefined;

  constructor({ oauthHost, oauthClientId, schedule = (task) => task(), ...options }: OAuthApiOptions) {
    super(options);
    this.oauthId = oauthClientId;
    this.oauthHost = oauthHost;
    this.init();
    schedule(() => {
      // A rejected request may have fetched a token already.
      if (!this.accessToken) this.fetchToken();
    });
  }

  init(): void {
    init({
      clientId: this.oauthId,
      scopes: vellumScopes,
      onunavailable: () => {
        this.loggerService.log.add(['oauth-unavailable']);
        send('HandleAuthError');
      },
    });
    setOAuthHost(this.oauthHost ?? '');
  }

  /** Rejects without a reason, because the failure is already reported here to the host, the log and the counters. */
  fetchToken(): Promise<void> {
    return new Promise((resolve, reject) => {
      auth(({ access_token, status }) => {
        if (status === AUTH_CONNECTED) {
          this.accessToken = access_token;
          resolve();
          return;
        }
        reject();
        send('HandleAuthError');
        this.loggerService.log.add(['oauth-token-fail', status]);
        this.loggerService.send(`oauth-token_${EApiZorvans.RESPONSE_CODE}_${status}`);
      });
    });
  }

  refreshToken(): Promise<void> {
    return this.fetchToken();
  }
}

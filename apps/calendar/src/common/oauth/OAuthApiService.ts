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
  /** When to get the first token, by default at once: its hidden frame takes a slow phone a while. */
  schedule?: (task: () => void) => void;
}

/** Gets its token from the OAuth server, through the login library; the first one unasked. */
export class OAuthApiService extends BaseOAuthService {
  private readonly oauthId: string;
  private readonly oauthHost: string | undefined;

  constructor({ oauthHost, oauthClientId, schedule = (task) => task(), ...options }: OAuthApiOptions) {
    super(options);
    this.oauthId = oauthClientId;
    this.oauthHost = oauthHost;
    this.init();
    schedule(() => {
      // A request that was refused has asked for one itself.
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

  /** Fails without a reason: the failure is told to the host, the log and the counters here. */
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

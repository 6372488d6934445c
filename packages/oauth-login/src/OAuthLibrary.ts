import {
  AUTH_CONNECTED,
  AUTH_NOT_AUTHORIZED,
  AUTH_UNKNOWN,
  BUTTON_CLASSNAME,
  LANG_RU,
  MODE_DEFAULT,
  MODE_EMBEDDED,
  MODE_HIDDEN,
  MODE_ONETAP,
  OAUTH_HOST,
  SCOPE_USER_INFO,
} from './constants';
import type { InteractiveLogin } from './interactive/InteractiveLogin';
import { type Message, type Port, Ports } from './Ports';
import { RuntimeLog } from './RuntimeLog';
import { type AddressParams, serverAddress } from './serverAddress';
import { settings } from './settings';
import { readStored, writeStored } from './storedState';
import { toRecord } from './toRecord';
import type {
  AuthResponse,
  InitialisedOptions,
  LoginOptions,
  OAuthCallbacks,
  OAuthEvents,
  OAuthOptions,
  OAuthState,
  StateCallback,
} from './types';

const DAY = 24 * 60 * 60;

/** Timeout for requesting the user record, which a login waits for before it ends. In ms. */
const USER_TIMEOUT = 30_000;

const pageLanguage = (): string =>
  /[?&]lang=([a-z_-]+)/i.exec(window.location.href)?.[1] ||
  navigator.language ||
  navigator.languages[0] ||
  LANG_RU;

const withDefaults = (options: OAuthOptions): InitialisedOptions =>
  Object.assign(options, {
    scopes: options.scopes ?? [SCOPE_USER_INFO],
    lang: options.lang ?? pageLanguage(),
    mode: options.mode ?? MODE_DEFAULT,
    ttlCloseState: options.ttlCloseState ?? 30 * DAY,
    ttlLoginState: options.ttlLoginState ?? (options.mode === MODE_ONETAP ? 7 * DAY : 0),
    skin: options.skin ?? 'default',
    txtExp: options.txtExp ?? 'default',
  });

/**
 * Signs users in with the OAuth server and gets access tokens from it, silently if possible. `InteractiveLogin` handles
 * the visible part of a login. It is loaded on demand, and uses the public members of this class.
 */
export class OAuthLibrary {
  options: InitialisedOptions = withDefaults({ clientId: '', lang: LANG_RU });
  readonly log = new RuntimeLog();
  readonly ports = new Ports(() => this.origin);
  readonly buttonPorts: Port[] = [];
  /** Port of the login button whose frame runs the current login. */
  proxyPort: Port | null = null;

  private host = OAUTH_HOST;
  /** Read on creation, because routing changes the URL. */
  private readonly isHiddenFrame = new URLSearchParams(window.location.search).get('mode') === MODE_HIDDEN;
  private isInitialised = false;
  private status = AUTH_UNKNOWN;
  private user: OAuthState['user'] = null;
  private accessToken: string | null = null;
  private authCallbacks: ((response: AuthResponse) => void)[] = [];
  private userCallbacks: ((user: OAuthState['user']) => void)[] = [];
  private interactiveLogin: Promise<InteractiveLogin> | undefined;
  private readonly pageMarker = `__quillon_oauth_${Date.now()}_${Math.random()}__`;

  init = (options: OAuthOptions): void => {
    if (this.isInitialised) {
      this.log.info('reinit');
    } else {
      if (!options) throw new Error('[TOVIN.init] `options` not defined');
      this.isInitialised = true;
      this.options = withDefaults(options);
      if (!options.clientId) throw new Error('[TOVIN.init] `options.clientId` not defined');

      window.addEventListener('message', this.receive);
      const isCancelled = readStored('close_state') !== null && this.options.ttlCloseState > 0;
      if (this.options.mode === MODE_ONETAP && !isCancelled) {
        this.log.info('onetap autologin');
        this.login(undefined, { mode: MODE_ONETAP });
      }
    }
    if (document.getElementsByClassName(BUTTON_CLASSNAME).length > 0) {
      this.withInteractiveLogin((interactive) => interactive.makeButtons());
    }
  };

  /** Sets the base URL of the OAuth server. If empty, the page's own origin is used. */
  setOAuthHost = (host: string): void => {
    this.host = host;
  };

  /** Requests a token through a hidden frame. If the server doesn't respond, the callback is never called. */
  auth = (callback: (response: AuthResponse) => void): void => {
    // If a web server responds to the frame's URL with this same page, frames would be nested endlessly.
    if (this.isHiddenFrame) return;
    const cid = this.ports.nextId();
    const frame = document.createElement('iframe');
    Object.assign(frame.style, { visibility: 'hidden', position: 'absolute', left: '-999px', top: '-999px' });

    this.waitForAuth((response) => {
      // Frames would accumulate in a page that is open all day.
      frame.remove();
      if (this.options.mode === MODE_EMBEDDED) this.finishEmbeddedAuth(response, callback);
      else callback(response);
    });

    frame.src = this.address('login', {
      scope: this.options.scopes.join(' '),
      response_type: 'token',
      mode: MODE_HIDDEN,
      state: `cid=${cid}&e=${this.pageMarker}`,
    });
    document.body.append(frame);
  };

  /** Lets the user sign in. The callback receives the state when the login has ended, successfully or not. */
  login = (callback?: StateCallback, options: LoginOptions = {}): void => {
    this.withInteractiveLogin(
      (interactive) => interactive.login(callback, options),
      () => this.log.guard(callback, this.getState()),
    );
  };

  /** Signs the user out on this page, without notifying the server. */
  logout = (callback?: StateCallback): void => {
    this.status = this.status === AUTH_CONNECTED ? AUTH_NOT_AUTHORIZED : AUTH_UNKNOWN;
    this.user = null;
    this.accessToken = null;
    this.proxyPort = null;
    for (const port of this.buttonPorts) port.send('auth', this.status);
    this.log.guard(callback, this.getState());
    this.report('onlogin', this.getState());
    this.report('onlogout', this.getState());
    writeStored('login_state', null);
  };

  /** Passes the user record to the callback. The record is requested with the access token, and then cached. */
  getUser = (callback: (user: OAuthState['user']) => void): void => {
    if (this.user) {
      this.log.guard(callback, this.user);
      return;
    }
    this.userCallbacks.push(callback);
    if (this.userCallbacks.length === 1) this.loadUser();
  };

  getState = (): OAuthState => ({ status: this.status, user: this.user, access_token: this.accessToken });

  /** Clears the stored state of earlier logins and cancellations. */
  reset = (): void => {
    writeStored('close_state', null);
    writeStored('login_state', null);
  };

  getRuntimeLog = (): RuntimeLog['entries'] => this.log.entries;

  /** Returns the URL of a page of the server. */
  address(endpoint: string, params: AddressParams): string {
    const { clientId, lang } = this.options;
    return serverAddress({ host: this.host, clientId, lang }, endpoint, params);
  }

  /** Registers a callback for the next token response, no matter which request it belongs to. */
  waitForAuth(callback: (response: AuthResponse) => void): void {
    this.authCallbacks.push(callback);
  }

  report<Name extends keyof OAuthEvents>(name: Name, event: OAuthEvents[Name]): void {
    const callbacks: OAuthCallbacks = this.options;
    this.log.guard(callbacks[name], event);
  }

  count(event: string): void {
    new Image().src = `${settings.counterUrl}/update?v=1&p=oauth2&t=jssdk&i=${encodeURIComponent(event)}:1`;
  }

  announceLogin(): void {
    for (const port of this.buttonPorts) {
      port.send('auth', this.status);
      if (this.user) port.send('auth:user', this.user);
    }
    this.report('onlogin', this.getState());
  }

  private get origin(): string {
    return new URL(this.host, window.location.href).origin;
  }

  private withInteractiveLogin(use: (interactive: InteractiveLogin) => void, onFail?: () => void): void {
    this.interactiveLogin ??= import('./interactive/InteractiveLogin').then(
      (module) => new module.InteractiveLogin(this),
    );
    this.interactiveLogin.then(use, (error) => {
      this.interactiveLogin = undefined;
      this.log.warn('login not loaded', error);
      onFail?.();
    });
  }

  private finishEmbeddedAuth(response: AuthResponse, callback: (response: AuthResponse) => void): void {
    const userinfo = this.options.scopes.includes(SCOPE_USER_INFO);
    if (response.status !== AUTH_CONNECTED) {
      this.log.info('User not authorized:', response);
      this.login(callback, { mode: MODE_EMBEDDED, userinfo });
      return;
    }
    const finish = (result: AuthResponse): void => {
      this.log.guard(callback, result);
      this.announceLogin();
    };
    if (userinfo) this.getUser(() => finish(this.getState()));
    else finish(response);
  }

  private readonly receive = ({ data, origin }: MessageEvent): void => {
    if (!data || origin !== this.origin) return;
    try {
      const message: Message = JSON.parse(data);
      this.log.info('message', data);
      this.ports.deliver(message);
      if (message.type === 'load') this.receiveStatus(toRecord(message.detail));
      if (message.type === 'auth') this.receiveToken(toRecord(message.detail));
    } catch (error) {
      this.log.warn(error instanceof Error ? (error.stack ?? error.message) : error);
    }
  };

  private receiveStatus({ status }: Record<string, unknown>): void {
    if (typeof status === 'string') this.status = status;
    this.count(`message_load_auth_status_${status}`);
  }

  private receiveToken({ status, access_token: token }: Record<string, unknown>): void {
    this.count(`message_auth_status_${status}`);
    this.accessToken = typeof token === 'string' && token ? token : null;

    const response = {
      status: this.accessToken ? AUTH_CONNECTED : AUTH_NOT_AUTHORIZED,
      access_token: this.accessToken,
    };
    const callbacks = this.authCallbacks;
    this.authCallbacks = [];
    for (const callback of callbacks) this.log.guard(callback, response);

    const { ttlLoginState } = this.options;
    if (this.accessToken && ttlLoginState) writeStored('login_state', true, ttlLoginState);
  }

  /** If the request fails, the user is connected, but has no record. A response with an `error` changes nothing. */
  private async loadUser(): Promise<void> {
    const user = await this.requestUser();
    if (!user || !('error' in user)) {
      this.user = user;
      this.status = AUTH_CONNECTED;
    }
    const callbacks = this.userCallbacks;
    this.userCallbacks = [];
    for (const callback of callbacks) this.log.guard(callback, this.user);
  }

  private async requestUser(): Promise<OAuthState['user']> {
    const request = new AbortController();
    const timer = setTimeout(() => request.abort(), USER_TIMEOUT);
    try {
      const address = this.address('userinfo', { access_token: this.accessToken });
      const response = await fetch(address, { signal: request.signal });
      if (response.status !== 200 && response.status !== 201) return null;
      const body: unknown = await response.json();
      return typeof body === 'object' && body !== null ? { ...body } : null;
    } catch {
      return null;
    } finally {
      clearTimeout(timer);
    }
  }
}

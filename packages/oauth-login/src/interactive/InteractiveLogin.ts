/*
 * Takes a login from the request to the pending callbacks. `login` queues the callback, and unless
 * another login is in progress, `openPortal` chooses a frame, the proxy port of a login button or
 * a popup, and returns a port for it. Messages on that port, or on the button's port, lead to
 * `finish`, which requests the user record if needed, and then to `end`, which closes the port and
 * calls the callbacks. The current `attempt` guards this path: handlers keep the attempt they were
 * made for, and `finish` ignores them once it has been replaced.
 */
import { BUTTON_CLASSNAME, MODE_DEFAULT, MODE_EMBEDDED, MODE_ONETAP } from '../constants';
import type { OAuthLibrary } from '../OAuthLibrary';
import type { Port } from '../Ports';
import { readStored, writeStored } from '../storedState';
import { toRecord } from '../toRecord';
import type { FramePosition, LoginOptions, StateCallback } from '../types';
import { LoginFrame } from './LoginFrame';
import { LoginPopup } from './LoginPopup';
import { makeLoginButton } from './makeLoginButton';

/** A login in progress. */
interface Attempt {
  mode: string;
  /** Whether to request the user record at the end. */
  userinfo: boolean;
  /** The server had nothing to show, so another login may replace this one. */
  isHidden?: boolean;
  /**
   * Set by the first `finish`, so that a later token or `cancel` can't end the same login twice
   * while the user record is being requested.
   */
  isEnding?: boolean;
}

/**
 * Runs visible logins: in a popup window, in a frame on top of the page, or through the frame of a login button. Only
 * one login runs at a time. When it ends, all pending callbacks are called.
 */
export class InteractiveLogin {
  private attempt: Attempt | null = null;
  /**
   * Outlives a single attempt: when a frame hands over to a popup, the callbacks wait here for the
   * popup's end.
   */
  private callbacks: StateCallback[] = [];
  private port: Port | null = null;
  private popup: LoginPopup | null = null;
  private isOneTapUnavailable = false;
  /**
   * Weak, so that remembering an element doesn't keep it in memory after the page has dropped it.
   */
  private readonly buttons = new WeakSet<Element>();

  constructor(private readonly library: OAuthLibrary) {}

  login(callback?: StateCallback, options: LoginOptions = {}): void {
    const { library } = this;
    library.log.info('call login');
    const state = library.getState();
    if (state.user) {
      library.log.guard(callback, state);
      return;
    }
    // Queued before the check for a running login, so that callers who come during a login also
    // get its result.
    if (callback) this.callbacks.push(callback);
    if (this.attempt && !this.attempt.isHidden) return;

    // Only a hidden login gets this far. Its port is closed here because its `end` may never run.
    if (this.attempt) this.port?.close();
    this.popup?.close();
    this.popup = null;

    const attempt: Attempt = { mode: options.mode ?? MODE_DEFAULT, userinfo: options.userinfo !== false };
    this.attempt = attempt;
    // With a proxy port, the button's own frame reports `login:closed`, so that port is watched.
    // The port from `openPortal` then only passes messages through the button.
    const { proxyPort } = library;
    this.port = this.openPortal(attempt, options.email);
    if (this.port.embedded) this.watchFrame(attempt, this.port);
    else this.watchWindow(attempt, proxyPort ?? this.port);
  }

  /** Turns all elements with the class `BUTTON_CLASSNAME` into login buttons, unless they already are. */
  makeButtons(): void {
    for (const element of [...document.querySelectorAll<HTMLElement>(`.${BUTTON_CLASSNAME}`)].reverse()) {
      if (this.buttons.has(element)) continue;
      this.buttons.add(element);
      makeLoginButton(element, this.library, this);
    }
  }

  /** Returns the URL of the server's login page. */
  loginAddress(cid: number, mode: string, email?: string, isEmbedded = false): string {
    const { scopes, ttlLoginState, skin, txtExp } = this.library.options;
    // The `state` parameter carries the cid, which tells the login page's messages apart from
    // those of other ports. Without an email, `login` is undefined and is left out of the URL.
    return this.library.address('login', {
      scope: scopes.join(' '),
      response_type: 'token',
      embedded: isEmbedded ? 'Y' : null,
      mode,
      state: JSON.stringify({ cid, loginState: readStored('login_state'), ttlLoginState, skin, txtExp }),
      login: email,
    });
  }

  private watchFrame(attempt: Attempt, port: Port): void {
    const { library } = this;
    port.on('cancel', () => {
      library.log.info('login cancelled', attempt.mode);
      writeStored('close_state', true, library.options.ttlCloseState);
      library.count(`popup_embedded_${attempt.mode}_canceled`);
      // Skips the user request, so the callbacks are called before `onclose` is reported. After a
      // closed window, the request comes in between.
      this.finish(attempt, false);
      library.report('onclose', { mode: attempt.mode });
    });
    library.waitForAuth(() => this.finish(attempt, true));
  }

  /** Treats a closed window as a success, because only the user record shows whether the user has signed in. */
  private watchWindow(attempt: Attempt, port: Port): void {
    const { library } = this;
    const finish = (): void => {
      library.log.info('login window closed', attempt.mode);
      library.count(`popup_${attempt.mode}_closed_proxy`);
      this.finish(attempt, true);
      library.report('onclose', { mode: attempt.mode });
    };
    port.on('login:closed', finish, true);
  }

  private finish(attempt: Attempt, isSuccess: boolean): void {
    // A token may still come for a login that was cancelled or replaced.
    if (this.attempt !== attempt || attempt.isEnding) return;
    attempt.isEnding = true;
    this.library.log.info('login resolved');
    if (isSuccess && attempt.userinfo) this.library.getUser(() => this.end());
    else this.end();
  }

  private end(): void {
    const { library } = this;
    // Done while the port and `proxyPort` are still set. `proxyPort` must be null before the
    // callbacks, or a login started by one of them would go through the old button.
    library.announceLogin();
    this.port?.close();
    const { callbacks } = this;
    // Cleared before calling the callbacks, because one of them may start the next login.
    this.callbacks = [];
    this.attempt = null;
    library.proxyPort = null;
    for (const callback of callbacks) library.log.guard(callback, library.getState());
  }

  private openPortal(attempt: Attempt, email?: string): Port {
    const { library } = this;
    const { mode } = attempt;
    const cid = library.ports.nextId();
    const isEmbedded = mode === MODE_EMBEDDED || (mode === MODE_ONETAP && !this.isOneTapUnavailable);
    const address = this.loginAddress(cid, mode, email, isEmbedded);
    if (isEmbedded) return this.openFrame(attempt, cid, address);

    const { proxyPort } = library;
    if (proxyPort) {
      library.count(`popup_${mode}__create_proxy_port`);
      library.report('onshow', { mode });
      // Opens no window here: the button's frame has the login URL from `login:cfg`. Each message
      // for the login page is wrapped in `login:proxy` and sent to that frame.
      return library.ports.open({
        cid,
        target: { postMessage: (text) => proxyPort.send('login:proxy', text) },
      });
    }

    library.count(`popup_${mode}__create_popup`);
    library.report('onshow', { mode });
    // The closure uses `port` before its declaration. This works because the popup calls it from a
    // timer, never within the constructor.
    const popup = new LoginPopup(address, () => port.simulate('login:closed'));
    // Closing the port only stops the polling. The popup itself is kept in `this.popup`, so that
    // the next login can close its window.
    const port = library.ports.open({ cid, target: popup.window, onClose: () => popup.stopWatching() });
    this.popup = popup;
    return port;
  }

  private openFrame(attempt: Attempt, cid: number, address: string): Port {
    const { library } = this;
    const { mode } = attempt;
    const prefix = `popup_embedded_${mode}_`;
    let isClosed = false;
    const frame = new LoginFrame(address, mode);
    const port = library.ports.open({
      cid,
      target: frame.iframe,
      embedded: true,
      root: frame.container,
      onClose: () => {
        isClosed = true;
        frame.removeDimmingLayer();
      },
    });
    library.count(`${prefix}try_open`);

    port.on('connect', () => {
      library.count(`${prefix}connected`);
      port.send('connected', {});
    });

    // Resolves at the first height that `fit` accepts, so `show` may be called before or after the
    // size is known.
    const sized = new Promise<void>((resolve) => {
      port.on('repaint', (detail) => {
        if (frame.fit(Number(toRecord(toRecord(detail).rect).height))) resolve();
      });
    });
    const show = async (position?: 'center' | FramePosition): Promise<void> => {
      if (isClosed) {
        library.log.warn("Can't show OneTap, because it already closed (it's zombie)");
        return;
      }
      await sized;
      // Checked again because the login may have ended during the wait for a size.
      if (isClosed) return;
      frame.show(position);
      library.report('onshow', { mode });
    };
    const close = (): void => {
      if (isClosed) library.log.info("OneTap is already closed (it's zombie)");
      else port.simulate('cancel');
    };

    port.on('ready', (detail) => {
      const isHidden = Boolean(toRecord(detail).hidden);
      library.count(`${prefix}ready`);
      library.count(`${prefix}ready_hidden_${isHidden}`);
      // The attempt stays current but can be replaced. The dimming layer must go, since it would
      // cover the page with nothing to show on it.
      if (isHidden) {
        attempt.isHidden = true;
        frame.removeDimmingLayer();
        library.report('onready', { mode });
        return;
      }
      let isCaptured = false;
      const capture = () => {
        isCaptured = true;
        return { show, close };
      };
      library.report('onready', { mode, onetap: { capture } });
      // A page that called `capture` within `onready` decides itself when to show the frame.
      if (!isCaptured) show();
    });

    port.on('open:login', (detail) => {
      const { email } = toRecord(detail);
      library.count(`${prefix}open_login`);
      port.close();
      // Without this, `login` would see a login in progress and return. The queued callbacks stay
      // and are called when the popup login ends.
      this.attempt = null;
      this.login(undefined, { email: typeof email === 'string' ? email : undefined });
    });

    port.on('unavailable', (detail) => {
      const { mode: unavailableMode } = toRecord(detail);
      library.count(`${prefix}unavailable_${unavailableMode}`);
      if (unavailableMode === MODE_ONETAP) {
        // The callbacks are kept for the next login, which opens in a popup.
        this.attempt = null;
        this.isOneTapUnavailable = true;
        library.options.mode = MODE_DEFAULT;
        port.close();
      } else {
        // Ends the login at once, so the callbacks get the current state and a later login isn't
        // blocked.
        this.finish(attempt, false);
      }
      library.report('onunavailable', { mode });
    });

    return port;
  }
}

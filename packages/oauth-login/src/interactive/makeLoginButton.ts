/*
 * Puts the server's button page into an element and connects it to the login. The frame's `load`
 * message starts the button: only then does its port join `buttonPorts` and react to clicks. A
 * click logs out if there is a user. Otherwise it makes the button's port the proxy port and
 * starts a login, whose window is opened by the button's frame and not by this page. A timer for
 * each library drops buttons that have left the page.
 */
import { AUTH_UNKNOWN, BUTTON_TYPE_LOGIN, MODE_DEFAULT, MODE_EMBEDDED, UI_FULL_FIT } from '../constants';
import type { OAuthLibrary } from '../OAuthLibrary';
import { toRecord } from '../toRecord';
import type { InteractiveLogin } from './InteractiveLogin';
import { POPUP_NAME } from './LoginPopup';
import { popupFeatures, popupSize } from './placement';

const SWEEP_INTERVAL = 30_000;

const textAttributes = ['ui', 'type', 'lang'] as const;
const callbackAttributes = ['onload', 'onerror', 'onclick', 'onbeforeclick', 'onlogin', 'onlogout'] as const;

type TextOptions = { [Name in (typeof textAttributes)[number]]?: string };
type Callbacks = { [Name in (typeof callbackAttributes)[number]]?: (detail: unknown) => void };

const readTexts = (element: HTMLElement): TextOptions => {
  const texts: TextOptions = { ui: '', type: BUTTON_TYPE_LOGIN };
  for (const name of textAttributes) {
    const value = element.getAttribute(`data-${name}`);
    // An empty attribute also replaces the default; only a missing one keeps it.
    if (value !== null) texts[name] = value;
  }
  return texts;
};

/** Reads the callbacks from attributes that contain the names of global functions. */
const readCallbacks = (element: HTMLElement, library: OAuthLibrary): Callbacks => {
  const callbacks: Callbacks = {};
  for (const name of callbackAttributes) {
    const value = element.getAttribute(`data-${name}`);
    if (value === null) continue;
    // Looked up once, when the button is made, so the page must define its functions before that.
    const callback: unknown = Reflect.get(window, value);
    if (typeof callback === 'function') callbacks[name] = (detail) => callback(detail);
    else library.log.warn(`data-${name}: no function of this name`, value);
  }
  return callbacks;
};

/**
 * Keeps it to one timer per library, however many buttons are made.
 */
const sweepers = new WeakSet<OAuthLibrary>();

/** Regularly drops the buttons that were removed from the page, and ends a login that runs through one of them. */
const startSweeping = (library: OAuthLibrary): void => {
  if (sweepers.has(library)) return;
  sweepers.add(library);
  setInterval(() => {
    // `contains(null)` is false, so a port without a root counts as removed. The filtered copy
    // lets the loop splice `buttonPorts` without skipping entries.
    const removedPorts = library.buttonPorts.filter(({ root }) => !document.body.contains(root ?? null));
    for (const port of removedPorts) {
      library.buttonPorts.splice(library.buttonPorts.indexOf(port), 1);
      // If a login runs through this button, it listens for this message on the port and would
      // otherwise stay in progress, blocking later ones.
      port.simulate('login:closed');
    }
  }, SWEEP_INTERVAL);
};

/** Fills an element with the server's login button. */
export const makeLoginButton = (
  element: HTMLElement,
  library: OAuthLibrary,
  interactive: InteractiveLogin,
): void => {
  const cid = library.ports.nextId();
  const texts = readTexts(element);
  const callbacks = readCallbacks(element, library);

  const iframe = document.createElement('iframe');
  iframe.setAttribute('scrolling', 'no');
  Object.assign(iframe.style, {
    display: 'inline-block',
    width: '100%',
    height: '100%',
    verticalAlign: 'middle',
    border: 'none',
    borderRadius: '2px',
    transition: 'all .1s ease-out',
  });
  const port = library.ports.open({ cid, target: iframe, root: iframe });

  // Sent again at each approach to the button, because the URL contains the stored login state and
  // the popup's position depends on where the browser window is now.
  const configure = (): void => {
    port.send('login:cfg', {
      url: interactive.loginAddress(cid, MODE_DEFAULT),
      name: POPUP_NAME,
      embedded: library.options.mode === MODE_EMBEDDED,
      ...popupSize,
      params: popupFeatures(),
    });
  };
  for (const event of ['focus', 'mouseover', 'touchstart']) {
    element.addEventListener(event, configure, { passive: true });
  }
  iframe.addEventListener('load', configure);
  iframe.addEventListener('error', () => {
    library.log.warn('[transport] Internal error');
    library.count('transport_error');
    library.log.guard(callbacks.onerror, { ...library.getState(), user: null, access_token: null });
  });

  const click = (detail: unknown): void => {
    if (library.getState().user) {
      library.count('button_logout_click');
      library.logout(callbacks.onlogout);
    } else {
      library.count('button_login_click');
      // Must precede `login`, which reads it to decide between the button's frame and a popup of
      // its own.
      library.proxyPort = port;
      interactive.login(callbacks.onlogin);
    }
    library.log.guard(callbacks.onclick, detail);
  };

  const start = (detail: unknown): void => {
    const { status = AUTH_UNKNOWN } = toRecord(detail);
    configure();
    library.buttonPorts.push(port);
    if (texts.ui?.includes(UI_FULL_FIT)) {
      port.on('resize', (size) => {
        // The size is used unchecked, as numbers of pixels.
        const { width, height } = size as { width: number; height: number };
        Object.assign(iframe.style, { width: `${width}px`, height: `${height}px` });
      });
    }
    port.on('beforeclick', (beforeClick) => {
      // Tells the other buttons to close their logins before this one starts its own.
      for (const other of library.buttonPorts) if (other !== port) other.send('login:close', {});
      library.log.guard(callbacks.onbeforeclick, beforeClick);
    });
    port.on('open:embedded', () => interactive.login(undefined, { mode: MODE_EMBEDDED }));
    port.on('click', click);
    library.count(`button_onload_${status}`);
    library.log.guard(callbacks.onload, detail);
  };
  // This is the message from the button's page, not the DOM event of the same name. The frame
  // loads only after `append`, so the handler is in place by then.
  port.on('load', start, true);

  iframe.src = library.address('jsapi/button', { cid, ...texts });
  element.style.position = 'relative';
  element.append(iframe);
  startSweeping(library);
};

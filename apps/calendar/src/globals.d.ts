/** Set by the deployment's constants script, the hosting page or the host app; each may be missing. */
interface Window {
  AUTH_URL?: string;
  AVATAR_URL?: string;
  OAUTH_HOST?: string;
  OAUTH_URL?: string;
  OAUTH_CLIENT_ID?: string;
  EMAIL_URL?: string;
  BASE_STATIC_URL?: string;
  CURRENT_USER?: { email?: string };
  FEATURES?: string[];
  KONVO_API_URL?: string;
  KONVO_AVATAR_URL?: string;
  TOUCH_ROOT_URL?: string;
  ROOT_URL?: string;
  CLOUD_URL?: string;
  CLOUD_THUMB_URL?: string;
  Orvel?: unknown;
  quillon?: { env?: { MAIL_HOST?: string } };
  _zelq?: unknown[];
  /** The counters, for other scripts on the page. */
  vantrel?: import('@quillon/vantrel').Vantrel;
  /** Errors that the page's error logger caught before the client took over. */
  runtimeErrors?: { _: RuntimeError[]; add(error: RuntimeError): void };
  /** Saves the journal of requests and script errors as a file; to be called from the console. */
  __sendLog__?: () => Promise<unknown>;
  /** The module loader of the built client. Undefined in development, where the browser loads the modules itself. */
  System?: { instantiate: (url: string, ...rest: unknown[]) => Promise<unknown> };
  /** Set by the Redux DevTools browser extension; connects the form store to it. */
  __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof import('redux').compose;
}

interface RuntimeError {
  message?: string;
}

interface ImportMetaEnv {
  readonly [name: `VITE_${string}`]: string | undefined;
}

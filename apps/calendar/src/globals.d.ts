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
  /** The counters, for scripts beside the client. */
  vantrel?: import('@quillon/vantrel').Vantrel;
  /** Errors that the page's error logger caught before the client took over. */
  runtimeErrors?: { _: RuntimeError[]; add(error: RuntimeError): void };
  /** Saves the journal of requests and script errors as a file; to be called from the console. */
  __sendLog__?: () => Promise<unknown>;
  /** Loads the scripts of the built client; in development browsers do that themselves. */
  System?: { instantiate: (url: string, ...rest: unknown[]) => Promise<unknown> };
  /** Puts a browser's store inspector around the form store. */
  __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof import('redux').compose;
}

interface RuntimeError {
  message?: string;
}

interface ImportMetaEnv {
  readonly [name: `VITE_${string}`]: string | undefined;
}

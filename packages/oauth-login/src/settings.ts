// Only Vite defines it. Other bundlers build host pages without these settings.
const env = import.meta.env ?? {};

const local = (path: string): string =>
  typeof window === 'undefined' ? path : `${window.location.origin}${path}`;

/** Settings of the deployment. The defaults point to the page's own origin. */
export const settings = {
  /** Base URL of the OAuth server, unless the page sets another one. */
  oauthHost: env.VITE_OAUTH_HOST ?? local('/oauth'),
  /** Base URL of the service that counts login events. */
  counterUrl: env.VITE_OAUTH_COUNTER_URL ?? local('/counters'),
};

const env = import.meta.env;

const local = (path: string): string =>
  typeof window === 'undefined' ? path : `${window.location.origin}${path}`;

/** What a deployment decides. The defaults lead to the page's own origin. */
export const settings = {
  /** OAuth server, until the page names one. */
  oauthHost: env.VITE_OAUTH_HOST ?? local('/oauth'),
  /** Service that counts what happens during logins. */
  counterUrl: env.VITE_OAUTH_COUNTER_URL ?? local('/counters'),
};

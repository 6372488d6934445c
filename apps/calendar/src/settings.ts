// Only Vite defines it. Other bundlers build front ends that use the form store without these settings.
const env = import.meta.env ?? {};

/** Returns the URL of a path on the page's own origin, where the stand-ins are served. */
const local = (path: string): string =>
  typeof window === 'undefined' ? path : `${window.location.origin}${path}`;

/** Settings that a deployment can override. The defaults point to the stand-ins and contain no keys. */
export const settings = {
  /** Sentry DSN, in which "%HOST%" is replaced with the page's host. If empty, no errors are reported. */
  sentryDsn: env.VITE_SENTRY_DSN ?? '',
  /** The portal's account page, ending in "/". Users without a session are redirected there. */
  accountUrl: env.VITE_ACCOUNT_URL ?? local('/account/'),
  /** OAuth server, client id and API base, unless the page's constants script sets them. */
  oauthHost: env.VITE_OAUTH_HOST ?? local('/oauth'),
  oauthClientId: env.VITE_OAUTH_CLIENT_ID ?? '3b7d02c9e61f48a5b0d97e2c15f36a40',
  oauthUrl: env.VITE_OAUTH_URL ?? local('/oauth-api'),
  /** Team messenger: API and avatars. */
  konvoApiUrl: env.VITE_KONVO_API_URL ?? local('/konvo-api/api/v65'),
  konvoAvatarUrl: env.VITE_KONVO_AVATAR_URL ?? local('/konvo-avatar/api/v65'),
  /** File cloud: API and thumbnails, unless the page sets them. */
  cloudUrl: env.VITE_CLOUD_URL ?? local('/cloud-api'),
  cloudThumbUrl: env.VITE_CLOUD_THUMB_URL ?? local('/cloud-thumbs'),
  /** The website of the file cloud. Its licence agreement is at "/LA". */
  cloudSiteUrl: env.VITE_CLOUD_SITE_URL ?? local('/cloud'),
  /** The older mobile web client, to which the user returns on leaving this one. */
  touchRootUrl: env.VITE_TOUCH_ROOT_URL ?? local('/old-touch/'),
  /** Host of the mail web client, without scheme. */
  mailHost: env.VITE_MAIL_HOST ?? 'mail.localhost',
  mailUrl: env.VITE_MAIL_URL ?? local('/portal/'),
  calendarUrl: env.VITE_CALENDAR_URL ?? local('/web/'),
  ecosystemUrl: env.VITE_ECOSYSTEM_URL ?? local('/ecosystem/'),
  /** The help site, ending in "/". */
  helpUrl: env.VITE_HELP_URL ?? local('/help/'),
  /** Call rooms: the https address that room links begin with. */
  callsUrl: env.VITE_CALLS_URL ?? 'https://calls.localhost',
  /** The application id of the calendar in the social network, for calls made there. */
  orvelApiId: env.VITE_ORVEL_API_ID ?? '',
  /** The search page of a web map, for devices without a map app. */
  mapSearchUrl: env.VITE_MAP_SEARCH_URL ?? local('/maps/search/'),
  /** Base URL of avatars, unless the page's constants script sets one. The e-mail is appended to it. */
  avatarUrl: env.VITE_AVATAR_URL ?? local('/avatars/pic?email='),
  /** Base URL of the deployment's public files (page icons). If empty, the page's own origin is used. */
  publicUrl: env.VITE_PUBLIC_URL ?? '',
  /** Base address of the statistics counters. */
  counterUrl: env.VITE_COUNTER_URL ?? local('/counters'),
  /** Production hosts of all front ends, as in `location.host`. On others, the counters' names get the prefix "dev". */
  prodHosts: [
    env.VITE_CALENDAR_PROD_HOST,
    env.VITE_TOUCH_CALENDAR_PROD_HOST,
    env.VITE_NEW_WEB_CALENDAR_PROD_HOST,
    env.VITE_KONVO_CALENDAR_PROD_HOST,
  ],
  /** Host names on which no counters are sent. */
  localDomains: ['localhost', '127.0.0.1', env.VITE_LOCAL_HOST],
};

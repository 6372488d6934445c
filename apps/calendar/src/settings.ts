const env = import.meta.env;

/** An address of the page's own origin: that is where the stand-ins answer. */
const local = (path: string): string =>
  typeof window === 'undefined' ? path : `${window.location.origin}${path}`;

/** Everything that a deployment decides. Each default leads to the stand-ins; none holds a key. */
export const settings = {
  /** Error-report address; "%HOST%" in it stands for the page's host. Empty: no reports. */
  sentryDsn: env.VITE_SENTRY_DSN ?? '',
  /** The portal's account page, ending in "/": people without a session are led to it. */
  accountUrl: env.VITE_ACCOUNT_URL ?? local('/account/'),
  /** OAuth server, client id and API base where the page's constants script gives none. */
  oauthHost: env.VITE_OAUTH_HOST ?? local('/oauth'),
  oauthClientId: env.VITE_OAUTH_CLIENT_ID ?? '3b7d02c9e61f48a5b0d97e2c15f36a40',
  oauthUrl: env.VITE_OAUTH_URL ?? local('/oauth-api'),
  /** Team messenger: API and avatars. */
  konvoApiUrl: env.VITE_KONVO_API_URL ?? local('/konvo-api/api/v65'),
  konvoAvatarUrl: env.VITE_KONVO_AVATAR_URL ?? local('/konvo-avatar/api/v65'),
  /** File cloud: API and thumbnails, where the page names none. */
  cloudUrl: env.VITE_CLOUD_URL ?? local('/cloud-api'),
  cloudThumbUrl: env.VITE_CLOUD_THUMB_URL ?? local('/cloud-thumbs'),
  /** The file cloud as people see it. Its licence agreement is the page "LA". */
  cloudSiteUrl: env.VITE_CLOUD_SITE_URL ?? local('/cloud'),
  /** The older mobile web client, to which people return. */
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
  /** A map's search page in the web, for devices that have no map of their own. */
  mapSearchUrl: env.VITE_MAP_SEARCH_URL ?? local('/maps/search/'),
  /** Avatar pictures where the page's constants script names no service; the e-mail follows. */
  avatarUrl: env.VITE_AVATAR_URL ?? local('/avatars/pic?email='),
  /** Where the deployment's public files lie (page icons); empty: at the page's own origin. */
  publicUrl: env.VITE_PUBLIC_URL ?? '',
  /** Base address of the statistics counters. */
  counterUrl: env.VITE_COUNTER_URL ?? local('/counters'),
  /** The hosts, with port, of the web, touch, new web and messenger front ends: elsewhere counters are marked. */
  prodHosts: [
    env.VITE_CALENDAR_PROD_HOST,
    env.VITE_TOUCH_CALENDAR_PROD_HOST,
    env.VITE_NEW_WEB_CALENDAR_PROD_HOST,
    env.VITE_KONVO_CALENDAR_PROD_HOST,
  ],
  /** On these host names nothing is counted. */
  localDomains: ['localhost', '127.0.0.1', env.VITE_LOCAL_HOST],
};

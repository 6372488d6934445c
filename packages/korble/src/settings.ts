// Only Vite defines it. Other bundlers build host pages without these settings.
const env = import.meta.env ?? {};

const createSvgUrl = (width: number, height: number, content: string): string =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" fill="#fff" font-family="sans-serif" text-anchor="middle">${content}</svg>`,
  )}`;

const createBadgeUrl = (name: string): string =>
  createSvgUrl(
    135,
    40,
    `<rect width="135" height="40" rx="6" fill="#000"/><text x="67" y="26" font-size="17">${name}</text>`,
  );

/** Build-time settings of a deployment. The default logo and badges are inline images that need no server. */
export const settings = {
  /** The portal's home page and logo, for the portal header. */
  portalUrl: env.VITE_PORTAL_URL ?? '/',
  portalLogoUrl:
    env.VITE_PORTAL_LOGO_URL ?? createSvgUrl(96, 32, '<text x="48" y="23" font-size="22">Портал</text>'),
  /** The badges of links to an app store. */
  googlePlayBadgeUrl: env.VITE_GOOGLE_PLAY_BADGE_URL ?? createBadgeUrl('Google Play'),
  appStoreBadgeUrl: env.VITE_APP_STORE_BADGE_URL ?? createBadgeUrl('App Store'),
  /** The domains that an e-mail field offers, each with its "@". */
  emailDomains: (
    env.VITE_EMAIL_DOMAINS ?? '@mail.example,@inbox.example,@post.example,@team.example,@example.com'
  ).split(','),
  /** The folder of the country flags in the phone field, ending in "/". */
  flagsUrl: env.VITE_FLAGS_URL ?? '/static/flags/',
};

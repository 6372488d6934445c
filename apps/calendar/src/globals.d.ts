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
}

interface ImportMetaEnv {
  readonly [name: `VITE_${string}`]: string | undefined;
}

import { settings } from './settings';

/** Base URL of the OAuth server, unless the page sets another one. */
export const OAUTH_HOST = settings.oauthHost;

export const AUTH_UNKNOWN = 'unknown';
export const AUTH_CONNECTED = 'connected';
export const AUTH_NOT_AUTHORIZED = 'not_authorized';

/** Login modes. The default one opens a popup; one-tap and embedded logins use a frame on top of the page. */
export const MODE_DEFAULT = 'default';
export const MODE_XHR = 'xhr';
export const MODE_ONETAP = 'onetap';
export const MODE_HIDDEN = 'hidden';
export const MODE_EMBEDDED = 'embedded';

export const LANG_RU = 'ru-RU';
export const LANG_EN = 'en-US';

export const SCOPE_USER_INFO = 'userinfo';
export const SCOPE_QUILLON_PHONE = 'quillon.phone';
export const SCOPE_QUILLON_IMAP = 'quillon.imap';
export const SCOPE_CLOUD_API = 'cloud.api';

/** Appearances of a login button, for its attribute `data-ui`. */
export const UI_FULL_FIT = 'full-fit';
export const UI_LOGIN_AS = 'login_as';
export const UI_USERPIC = 'userpic';
export const UI_ALWAYS_LOGIN = 'always_login';

/** Elements of this class become login buttons. */
export const BUTTON_CLASSNAME = 'quillon-login-button';
export const BUTTON_TYPE_LOGIN = 'login';

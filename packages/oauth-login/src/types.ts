export interface OAuthState {
  /** One of the `AUTH_…` statuses. */
  status: string;
  /** The server's user record. */
  user: Record<string, unknown> | null;
  access_token: string | null;
}

export type AuthAnswer = Pick<OAuthState, 'status' | 'access_token'>;

export interface FramePlace {
  top: number | string;
  left: number | string;
}

/** A login frame that the page shows when and where it likes. */
export interface CapturedFrame {
  show: (place?: 'center' | FramePlace) => void;
  close: () => void;
}

interface ModeEvent {
  mode: string;
}

/** What the library reports to the page. */
export interface OAuthEvents {
  onlogin: OAuthState;
  onlogout: OAuthState;
  onshow: ModeEvent;
  onclose: ModeEvent;
  /** A frame that is not captured during this report shows itself. */
  onready: ModeEvent & { onetap?: { capture: () => CapturedFrame } };
  onunavailable: ModeEvent;
}

export interface OAuthSettings {
  clientId: string;
  scopes: string[];
  lang: string;
  mode: string;
  /** For how many seconds a cancelled login does not come back by itself. */
  ttlCloseState: number;
  /** For how many seconds a login is remembered; 0 for not at all. */
  ttlLoginState: number;
  /** Texts that the server's login page gets. */
  skin: string;
  txtExp: string;
}

export type OAuthCallbacks = { [Name in keyof OAuthEvents]?: (event: OAuthEvents[Name]) => void };

export type OAuthOptions = Pick<OAuthSettings, 'clientId'> & Partial<OAuthSettings> & OAuthCallbacks;

export type InitialisedOptions = OAuthSettings & OAuthCallbacks;

export interface LoginOptions {
  mode?: string;
  /** Login name to offer. */
  email?: string;
  /** False: do not ask for the user record after the login. */
  userinfo?: boolean;
}

export type StateCallback = (state: OAuthState) => void;

export interface OAuthState {
  /** One of the `AUTH_…` statuses. */
  status: string;
  /** The server's user record. */
  user: Record<string, unknown> | null;
  access_token: string | null;
}

export type AuthResponse = Pick<OAuthState, 'status' | 'access_token'>;

export interface FramePosition {
  top: number | string;
  left: number | string;
}

/** A login frame that the page shows and closes itself. */
export interface CapturedFrame {
  show: (position?: 'center' | FramePosition) => void;
  close: () => void;
}

interface ModeEvent {
  mode: string;
}

/** Events that the library reports to the page. */
export interface OAuthEvents {
  onlogin: OAuthState;
  onlogout: OAuthState;
  onshow: ModeEvent;
  onclose: ModeEvent;
  /** The frame is shown automatically, unless the page calls `capture` in this callback. */
  onready: ModeEvent & { onetap?: { capture: () => CapturedFrame } };
  onunavailable: ModeEvent;
}

export interface OAuthSettings {
  clientId: string;
  scopes: string[];
  lang: string;
  mode: string;
  /** In seconds. A login that was cancelled doesn't start automatically again during this time. */
  ttlCloseState: number;
  /** In seconds. How long a login is remembered; 0 disables this. */
  ttlLoginState: number;
  /** Passed to the server's login page. */
  skin: string;
  txtExp: string;
}

export type OAuthCallbacks = { [Name in keyof OAuthEvents]?: (event: OAuthEvents[Name]) => void };

export type OAuthOptions = Pick<OAuthSettings, 'clientId'> & Partial<OAuthSettings> & OAuthCallbacks;

export type InitialisedOptions = OAuthSettings & OAuthCallbacks;

export interface LoginOptions {
  mode?: string;
  /** Login name to suggest. */
  email?: string;
  /** If false, the user record isn't requested after the login. */
  userinfo?: boolean;
}

export type StateCallback = (state: OAuthState) => void;

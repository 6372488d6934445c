import { OAuthLibrary } from './OAuthLibrary';

export const { init, setOAuthHost, auth, login, logout, getUser, getState, reset, getRuntimeLog } =
  new OAuthLibrary();

/** Does nothing. Kept for pages that still call it. */
export const __DEV__ = (): void => {};

export * from './constants';
export type { AuthResponse, LoginOptions, OAuthOptions, OAuthState } from './types';

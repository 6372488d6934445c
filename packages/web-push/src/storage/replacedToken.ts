const REPLACED_TOKEN = 'replaced-push-token';

/**
 * Returns the push token under which the server stores the accounts while the browser gets a new one. The token is
 * kept if the renewal is interrupted, because the accounts couldn't be found without it.
 */
export const readReplacedToken = (): string | undefined => {
  try {
    return localStorage.getItem(REPLACED_TOKEN) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Without a token, removes the stored one. */
export const storeReplacedToken = (token?: string): void => {
  try {
    if (token) localStorage.setItem(REPLACED_TOKEN, token);
    else localStorage.removeItem(REPLACED_TOKEN);
  } catch {
    // The token is only needed after an interrupted renewal.
  }
};

const REPLACED_TOKEN = 'replaced-push-token';

/**
 * The push token under which the server knows the accounts while the browser gets a new one. It outlives a
 * renewal that breaks off: the accounts would not be found again without it.
 */
export const readReplacedToken = (): string | undefined => {
  try {
    return localStorage.getItem(REPLACED_TOKEN) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Without a token: the server knows the browser's current one. */
export const storeReplacedToken = (token?: string): void => {
  try {
    if (token) localStorage.setItem(REPLACED_TOKEN, token);
    else localStorage.removeItem(REPLACED_TOKEN);
  } catch {
    // Only a renewal that breaks off would have needed it.
  }
};

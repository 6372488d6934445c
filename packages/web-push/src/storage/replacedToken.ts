const REPLACED_TOKEN = 'replaced-push-token';

/**
 * Names the token that a migration replaces. Only the next attempt of the migration uses it, because the accounts get no
 * pushes until then, and must not be shown as if they did.
 */
export const MIGRATED_TOKEN = 'migrated-push-token';

/**
 * Returns the push token under which the server stores the accounts while the browser gets a new one. The token is
 * kept if the renewal or migration is interrupted, because the accounts couldn't be found without it.
 */
export const readReplacedToken = (name = REPLACED_TOKEN): string | undefined => {
  try {
    return localStorage.getItem(name) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Without a token, removes the stored one. */
export const storeReplacedToken = (token?: string, name = REPLACED_TOKEN): void => {
  try {
    if (token) localStorage.setItem(name, token);
    else localStorage.removeItem(name);
  } catch {
    // The token is only needed after an interruption.
  }
};

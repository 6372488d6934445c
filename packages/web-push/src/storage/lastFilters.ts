import type { PushFilter } from '../RemoteSettings';

const LAST_FILTERS = 'last-push-filters';

/** Keyed by e-mail. Null for an account without pushes, missing if unknown. */
type Filters = Record<string, PushFilter | null>;

/** JSON that couldn't be stored. If the storage has a value nevertheless, it is newer and comes from another page. */
let unstored = '{}';

const read = (): Filters => {
  try {
    return JSON.parse(localStorage.getItem(LAST_FILTERS) ?? unstored);
  } catch {
    return JSON.parse(unstored);
  }
};

/** Removes the stored filters, so that no page uses outdated ones. */
const forgetStored = (): void => {
  try {
    localStorage.removeItem(LAST_FILTERS);
  } catch {
    // If the storage isn't accessible, no page can read the filters either.
  }
};

const store = (filters: Filters): void => {
  const text = JSON.stringify(filters);
  try {
    localStorage.setItem(LAST_FILTERS, text);
    unstored = '{}';
  } catch {
    unstored = text;
    forgetStored();
  }
};

/** Returns the account's last known filter: null if it had no pushes, undefined if unknown. */
export const readLastFilter = (email: string): PushFilter | null | undefined => read()[email];

export const storeLastFilter = (email: string, filter: PushFilter | null): void =>
  store({ ...read(), [email]: filter });

/** Removes the filters of all other accounts. */
export const keepLastFilters = (emails: readonly string[]): void =>
  store(Object.fromEntries(Object.entries(read()).filter(([email]) => emails.includes(email))));

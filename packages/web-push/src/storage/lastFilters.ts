import type { PushFilter } from '../RemoteSettings';

const LAST_FILTERS = 'last-push-filters';

/** By e-mail. Accounts without pushes have none. */
type Filters = Record<string, PushFilter | undefined>;

const read = (): Filters => {
  try {
    return JSON.parse(localStorage.getItem(LAST_FILTERS) ?? '{}');
  } catch {
    return {};
  }
};

const store = (filters: Filters): void => {
  try {
    localStorage.setItem(LAST_FILTERS, JSON.stringify(filters));
  } catch {
    // Only an account that cannot be read would have needed it.
  }
};

/** The filter that the server had last, as far as any page knows; none when the account had no pushes. */
export const readLastFilter = (email: string): PushFilter | undefined => read()[email];

export const storeLastFilter = (email: string, filter: PushFilter | undefined): void =>
  store({ ...read(), [email]: filter });

/** Forgets everybody else. */
export const keepLastFilters = (emails: readonly string[]): void =>
  store(Object.fromEntries(Object.entries(read()).filter(([email]) => emails.includes(email))));

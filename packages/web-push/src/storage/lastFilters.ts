import type { PushFilter } from '../RemoteSettings';

const LAST_FILTERS = 'last-push-filters';

/** By e-mail; null for an account without pushes. Nothing is known of those that are missing. */
type Filters = Record<string, PushFilter | null>;

/** What the storage did not take. A text that is found there nevertheless is newer, and another page's. */
let unstored = '{}';

const read = (): Filters => {
  try {
    return JSON.parse(localStorage.getItem(LAST_FILTERS) ?? unstored);
  } catch {
    return JSON.parse(unstored);
  }
};

/** No page may take an outdated text for the accounts' state. */
const forgetStored = (): void => {
  try {
    localStorage.removeItem(LAST_FILTERS);
  } catch {
    // Then no page can read it either.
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

/** The filter that the server had last; null when the account had no pushes, undefined when no page knows. */
export const readLastFilter = (email: string): PushFilter | null | undefined => read()[email];

export const storeLastFilter = (email: string, filter: PushFilter | null): void =>
  store({ ...read(), [email]: filter });

/** Forgets everybody else. */
export const keepLastFilters = (emails: readonly string[]): void =>
  store(Object.fromEntries(Object.entries(read()).filter(([email]) => emails.includes(email))));

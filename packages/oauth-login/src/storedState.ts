const PREFIX = '__tovin_oauth2__';

/** "close_state": a login was cancelled; "login_state": a token was received. */
export type StoredName = 'close_state' | 'login_state';

const valueKey = (name: StoredName): string => `${PREFIX}.${name}`;
const expiryKey = (name: StoredName): string => `ttl_${PREFIX}.${name}`;

/** Null for what is missing, outdated or unreadable. */
export const readStored = (name: StoredName): unknown => {
  try {
    const expiry = localStorage.getItem(expiryKey(name));
    if (expiry !== null && Number(expiry) <= Date.now()) return null;
    return JSON.parse(localStorage.getItem(valueKey(name)) ?? 'null');
  } catch {
    return null;
  }
};

/** Without a lifetime in seconds the earlier expiry stays. A storage that refuses is no failure. */
export const writeStored = (name: StoredName, value: true | null, lifetime = -1): void => {
  try {
    if (lifetime >= 0) localStorage.setItem(expiryKey(name), String(Date.now() + lifetime * 1000));
    localStorage.setItem(valueKey(name), JSON.stringify(value));
  } catch {
    // The state then lasts as long as the page.
  }
};

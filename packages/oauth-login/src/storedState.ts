const PREFIX = '__tovin_oauth2__';

/** "close_state": a login was cancelled; "login_state": a token was received. */
export type StoredName = 'close_state' | 'login_state';

const valueKey = (name: StoredName): string => `${PREFIX}.${name}`;
const expiryKey = (name: StoredName): string => `ttl_${PREFIX}.${name}`;

/** Returns null if the value is missing, expired or unreadable. */
export const readStored = (name: StoredName): unknown => {
  try {
    const expiry = localStorage.getItem(expiryKey(name));
    if (expiry !== null && Number(expiry) <= Date.now()) return null;
    return JSON.parse(localStorage.getItem(valueKey(name)) ?? 'null');
  } catch {
    return null;
  }
};

/** `lifetime` is in seconds. Without it, the previous expiry time is kept. Storage errors are ignored. */
export const writeStored = (name: StoredName, value: true | null, lifetime = -1): void => {
  try {
    if (lifetime >= 0) localStorage.setItem(expiryKey(name), String(Date.now() + lifetime * 1000));
    localStorage.setItem(valueKey(name), JSON.stringify(value));
  } catch {
    // The state isn't remembered then.
  }
};

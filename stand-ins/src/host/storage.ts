const PREFIX = 'host-app/';

/** Data that clients store in the host. It is kept when the page is closed, like in a native app. */
export const storage = {
  read: (key: string): string | null => localStorage.getItem(PREFIX + key),
  write: (key: string, text: string): void => localStorage.setItem(PREFIX + key, text),
  clear(): void {
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(PREFIX)) localStorage.removeItem(key);
    }
  },
};

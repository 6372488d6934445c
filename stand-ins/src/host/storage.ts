const PREFIX = 'host-app/';

/** The texts that clients leave with the host. They outlive the page, as they would the app. */
export const storage = {
  read: (key: string): string | null => localStorage.getItem(PREFIX + key),
  write: (key: string, text: string): void => localStorage.setItem(PREFIX + key, text),
  clear(): void {
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(PREFIX)) localStorage.removeItem(key);
    }
  },
};

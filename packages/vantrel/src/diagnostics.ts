const write =
  (level: 'log' | 'warn' | 'error') =>
  (...details: unknown[]): void => {
    try {
      console[level](...details);
    } catch {
      // The page may have replaced the console with one that throws. That must not break the counters.
    }
  };

/** Writes to the console, but never throws. */
export const diagnostics = { log: write('log'), warning: write('warn'), error: write('error') };

const write =
  (level: 'log' | 'warn' | 'error') =>
  (...details: unknown[]): void => {
    try {
      console[level](...details);
    } catch {
      // A page may have replaced its console; counters must not fail with it.
    }
  };

/** The console, made harmless. */
export const diagnostics = { log: write('log'), warning: write('warn'), error: write('error') };

type EntryHandler = (entry: PerformanceEntry) => void;

/** Calls the handler for each performance entry of a type, including earlier ones. Returns undefined if unsupported. */
export const observe = (type: string, handler: EntryHandler): PerformanceObserver | undefined => {
  try {
    if (!PerformanceObserver.supportedEntryTypes.includes(type)) return undefined;
    const observer = new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) handler(entry);
    });
    observer.observe({ type, buffered: true });
    return observer;
  } catch {
    return undefined;
  }
};

export const disconnect = (observer: PerformanceObserver | undefined): void => observer?.disconnect();

/** Passes the observer's pending entries to the handler immediately. */
export const takeRecords = (observer: PerformanceObserver | undefined, handler: EntryHandler): void => {
  try {
    observer?.takeRecords().forEach(handler);
  } catch {
    // Errors are ignored, as metrics must not break the page.
  }
};

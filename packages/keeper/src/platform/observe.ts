type EntryHandler = (entry: PerformanceEntry) => void;

/** Passes on every performance entry of a type, earlier ones included. Nothing where the type is not supported. */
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

/** Hands over at once what the observer would deliver later. */
export const takeRecords = (observer: PerformanceObserver | undefined, handler: EntryHandler): void => {
  try {
    observer?.takeRecords().forEach(handler);
  } catch {
    // Measuring stops silently.
  }
};

/**
 * Media queries are watched once for the whole page: each query has one list object and one listener, however
 * many components ask.
 */
const lists = new Map<string, MediaQueryList>();
const listeners = new Set<() => void>();

const notify = (): void => {
  for (const listener of [...listeners]) listener();
};

/** Whether the window matches the query; nothing when the web view cannot match media queries. */
export function matchesMedia(query: string): boolean | undefined {
  if (typeof window === 'undefined' || typeof window.matchMedia !== 'function') return undefined;
  let list = lists.get(query);
  if (!list) {
    list = window.matchMedia(query);
    list.addEventListener('change', notify);
    lists.set(query, list);
  }
  return list.matches;
}

/** Calls the listener whenever the answer of any query asked so far changes. Returns how to stop. */
export function watchMedia(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

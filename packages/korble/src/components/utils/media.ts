/** Media query lists by query. All components share them, so each query has only one list and one listener. */
const lists = new Map<string, MediaQueryList>();
const listeners = new Set<() => void>();

const notify = (): void => {
  for (const listener of [...listeners]) listener();
};

/** Whether the window matches the query; undefined if the web view doesn't support media queries in scripts. */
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

/** Calls the listener when the result of a query passed to `matchesMedia` changes. Returns the unsubscribe function. */
export function watchMedia(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

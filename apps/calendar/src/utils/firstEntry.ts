/**
 * Marks the page's history entry when no other lies before it, as in a web view that was opened for this page. The mark
 * stays with the entry, so that whoever comes back to it finds it again.
 */
export function markFirstEntry(): void {
  const { history } = window;
  if (history.length === 1) history.replaceState({ ...history.state, isFirst: true }, '');
}

/** Whether going back from the current page leads nowhere. */
export const isFirstEntry = (): boolean => window.history.state?.isFirst === true;

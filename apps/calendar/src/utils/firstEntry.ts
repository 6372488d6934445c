/**
 * Marks the current history entry if it is the only one, as in a web view that was opened for this page. The mark is
 * stored in the entry's state, so it is still there when the user comes back to that entry.
 */
export function markFirstEntry(): void {
  const { history } = window;
  if (history.length === 1) history.replaceState({ ...history.state, isFirst: true }, '');
}

/** Whether there is no page to go back to. */
export const isFirstEntry = (): boolean => window.history.state?.isFirst === true;

/** Whether the client has opened the page in place of the previous one, because the host has no popups. */
export const isOpenedInPlace = (): boolean => window.history.state?.isInPlace === true;

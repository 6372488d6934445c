import { makeVar } from '@apollo/client/core';

/** Whether the calendars list covers the page. Components read it with `useReactiveVar`. */
export const isSidebarOpen = makeVar(false);

export const toggleSidebar = (isOpen: boolean): void => {
  isSidebarOpen(isOpen);
};

/** Goes back from a page that was opened in the sidebar, and shows the sidebar again. */
export function historyBackWithSidebar(): void {
  toggleSidebar(true);
  window.history.back();
}

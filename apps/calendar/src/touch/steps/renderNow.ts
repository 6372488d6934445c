import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** Brings an error before the window's own handlers, like any other that nobody caught. */
const throwLater = (error: unknown): void => {
  setTimeout(() => {
    throw error;
  });
};

/** Draws the page before it returns, and throws what made the first drawing fail. */
export function renderNow(page: ReactNode): void {
  const failures: unknown[] = [];
  let onUncaughtError = (error: unknown): void => {
    failures.push(error);
  };
  const root = createRoot(document.getElementById('root')!, {
    onUncaughtError: (error) => onUncaughtError(error),
  });
  flushSync(() => root.render(page));
  onUncaughtError = throwLater;
  if (failures.length) throw failures[0];
}

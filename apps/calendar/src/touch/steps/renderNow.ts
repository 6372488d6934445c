import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** Brings an error before the window's own handlers, like any other that nobody caught. */
const throwLater = (error: unknown): void => {
  setTimeout(() => {
    throw error;
  });
};

/**
 * Draws the page before it returns, and throws what made the first drawing fail. An error while drawing, then or
 * later, leaves nothing of the page: once, `recover` clears away what may have caused it, and the page is drawn anew.
 */
export function renderNow(page: ReactNode, recover: () => void): void {
  const failures: unknown[] = [];
  let isStarting = true;
  let isRecovered = false;

  const draw = () => {
    const root = createRoot(document.getElementById('root')!, {
      onUncaughtError: (error) => {
        if (isStarting) failures.push(error);
        else throwLater(error);
        if (isRecovered) return;
        isRecovered = true;
        setTimeout(() => {
          root.unmount();
          recover();
          draw();
        });
      },
    });
    flushSync(() => root.render(page));
  };

  draw();
  isStarting = false;
  if (failures.length) throw failures[0];
}

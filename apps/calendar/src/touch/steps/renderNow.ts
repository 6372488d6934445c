import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** Rethrows an error asynchronously, so that the window's error handlers get it like any other uncaught error. */
const throwLater = (error: unknown): void => {
  setTimeout(() => {
    throw error;
  });
};

/**
 * Renders the page synchronously, and throws if the first render fails. Any uncaught render error, then or later,
 * unmounts the page. The first time, `recover` is called to remove the possible cause, and the page is rendered again.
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

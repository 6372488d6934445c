import { debounce } from 'es-toolkit';
import { type RefObject, useLayoutEffect } from 'react';

const SAVE_DELAY = 300;

/** Where the list was left, in pixels from its top. Lives as long as the page, so that people come back to it. */
let agendaScrollPosition = 0;

/** Whether the list opens further down, where it was left. */
export const isAgendaScrolled = (): boolean => agendaScrollPosition > 0;

/** Keeps the scroll position of a container; `ref` must be a new record when the element changes. */
export function useAgendaScroll(ref: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const container = ref.current;
    if (!container) return;
    const position = agendaScrollPosition;
    // A new container is at its top already; asking it would make the browser lay the list out an extra time.
    const frame = position && requestAnimationFrame(() => container.scrollTo({ top: position }));
    const save = () => {
      agendaScrollPosition = container.scrollTop;
    };
    const saveLater = debounce(save, SAVE_DELAY);
    container.addEventListener('scroll', saveLater, { passive: true });
    // Not in an ordinary effect: by then the element is gone from the page, and its position with it.
    return () => {
      cancelAnimationFrame(frame);
      saveLater.cancel();
      container.removeEventListener('scroll', saveLater);
      if (container.isConnected) save();
    };
  }, [ref]);
}

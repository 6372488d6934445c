import { debounce } from 'es-toolkit';
import { type RefObject, useLayoutEffect } from 'react';

const SAVE_DELAY = 300;

/** The last scroll position of the list, in pixels. Kept until the page is reloaded, and restored in each new list. */
let agendaScrollPosition = 0;

/** Whether the list opens at a saved position below its top. */
export const isAgendaScrolled = (): boolean => agendaScrollPosition > 0;

/**
 * Scrolls a new container to the saved position before it is painted. At first, the list can be too short for that,
 * because the cache may contain only some of its days. In this case, scrolls further as the list grows, until the user
 * scrolls or touches it: rows expanded by the user must not scroll it. Returns the function that stops this.
 */
function restore(container: HTMLElement, position: number): () => void {
  let reached = 0;
  const observer = new ResizeObserver(() => {
    const isUntouched = container.scrollTop === reached;
    if (isUntouched) container.scrollTo({ top: position });
    reached = container.scrollTop;
    if (!isUntouched || reached >= Math.floor(position)) observer.disconnect();
  });
  if (position && container.firstElementChild) observer.observe(container.firstElementChild);
  const stop = () => observer.disconnect();
  // Keyboards and screen readers only trigger clicks.
  for (const type of ['pointerdown', 'click']) container.addEventListener(type, stop, { once: true });
  return stop;
}

/**
 * Saves and restores the scroll position of a container, whose only child must contain all of its content. When the
 * element changes, `ref` must be a new object.
 */
export function useAgendaScroll(ref: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const container = ref.current;
    if (!container) return;
    const stopRestoring = restore(container, agendaScrollPosition);
    const save = () => {
      agendaScrollPosition = container.scrollTop;
    };
    const saveLater = debounce(save, SAVE_DELAY);
    container.addEventListener('scroll', saveLater, { passive: true });
    // `useEffect` would clean up too late: the element is removed by then, and its scroll position is lost.
    return () => {
      stopRestoring();
      saveLater.cancel();
      container.removeEventListener('scroll', saveLater);
      if (container.isConnected) save();
    };
  }, [ref]);
}

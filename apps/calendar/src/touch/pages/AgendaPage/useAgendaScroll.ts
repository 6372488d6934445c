import { debounce } from 'es-toolkit';
import { type RefObject, useLayoutEffect } from 'react';

const SAVE_DELAY = 300;

/** Where the list was left, in pixels from its top. Lives as long as the page, so that people come back to it. */
let agendaScrollPosition = 0;

/** Whether the list opens further down, where it was left. */
export const isAgendaScrolled = (): boolean => agendaScrollPosition > 0;

/**
 * Scrolls a new container to where the list was left, before it is painted. The list can be shorter at first: the cache
 * may hold only some of its days until the server answers. It is followed then, until somebody touches it: what they
 * unfold must not carry it away. Gives back what ends it.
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
  // Keyboards and screen readers only click.
  for (const type of ['pointerdown', 'click']) container.addEventListener(type, stop, { once: true });
  return stop;
}

/**
 * Keeps the scroll position of a container, whose one child holds all of its content. `ref` must be a new record when the
 * element changes.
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
    // Not in an ordinary effect: by then the element is gone from the page, and its position with it.
    return () => {
      stopRestoring();
      saveLater.cancel();
      container.removeEventListener('scroll', saveLater);
      if (container.isConnected) save();
    };
  }, [ref]);
}

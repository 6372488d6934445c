import type { RefObject } from 'react';

type ElementSource = HTMLElement | RefObject<HTMLElement | null> | null | undefined;

/** Where a modal is drawn: an element, a ref of one, or a function that returns either. */
export type ModalContainer = ElementSource | (() => ElementSource);

/** The element itself: the body when no container is given, null while the given one is not in the page yet. */
export function getModalContainer(container: ModalContainer): HTMLElement | null {
  if (!container) return document.body;
  const source = typeof container === 'function' ? container() : container;
  return (source && 'current' in source ? source.current : source) ?? null;
}

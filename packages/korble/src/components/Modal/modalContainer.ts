import type { RefObject } from 'react';

type ElementSource = HTMLElement | RefObject<HTMLElement | null> | null | undefined;

/** Where a modal is rendered: an element, a ref to one, or a function that returns either. */
export type ModalContainer = ElementSource | (() => ElementSource);

/** Returns the container's element: the body if there is no container, null if the container isn't mounted yet. */
export function getModalContainer(container: ModalContainer): HTMLElement | null {
  if (!container) return document.body;
  const source = typeof container === 'function' ? container() : container;
  return (source && 'current' in source ? source.current : source) ?? null;
}

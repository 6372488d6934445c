/*
 * Copies the container's measured width, less the offset, to the element's inline style, first on
 * mounting and then on window resizes, throttled.
 */
import { throttle } from 'es-toolkit';
import { type RefObject, useLayoutEffect } from 'react';

const RESIZE_DELAY = 300;

/** Keeps a fixed element as wide as its container, minus `offset`. */
export function useContainerWidth(
  containerRef: RefObject<HTMLElement | null>,
  elementRef: RefObject<HTMLElement | null>,
  offset = 0,
): void {
  useLayoutEffect(() => {
    const container = containerRef.current;
    const element = elementRef.current;
    if (!container || !element) return;
    const update = () => {
      element.style.width = `${container.getBoundingClientRect().width - offset}px`;
    };
    const handleResize = throttle(update, RESIZE_DELAY);
    // Runs before painting, so the element never appears with its old width.
    update();
    window.addEventListener('resize', handleResize);
    // Cancelling drops a delayed call that would still write the width.
    return () => {
      window.removeEventListener('resize', handleResize);
      handleResize.cancel();
    };
  }, [containerRef, elementRef, offset]);
}

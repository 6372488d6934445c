import { type RefObject, useEffect } from 'react';

/** In px. Changes below this height aren't reported, because the panel is still being filled. */
const MIN_HEIGHT = 50;

/** Reports an element's outer height after each change. The initial height isn't reported. */
export function useResizeHeight(
  element: RefObject<HTMLElement | null>,
  onResizeHeight: ((height: number) => void) | undefined,
): void {
  useEffect(() => {
    const target = element.current;
    if (!target || !onResizeHeight) return;
    const getHeight = () => Math.max(target.clientHeight, MIN_HEIGHT);
    let lastHeight = getHeight();
    const observer = new ResizeObserver(() => {
      const height = getHeight();
      if (height === lastHeight) return;
      lastHeight = height;
      onResizeHeight(target.offsetHeight);
    });
    observer.observe(target);
    return () => observer.disconnect();
  }, [element, onResizeHeight]);
}

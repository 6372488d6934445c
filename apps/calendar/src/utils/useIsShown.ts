import { type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * Tells what would lead elsewhere later, such as the answer to a request, whether the component can still be seen. While
 * the code of the next page loads, the one before it is hidden but mounted.
 */
export function useIsShown(): RefObject<boolean> {
  const isShown = useRef(false);
  // Hidden components lose their layout effects, but keep the others.
  useLayoutEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}

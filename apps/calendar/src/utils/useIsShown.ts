import { type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * Returns a ref that tells whether the component is still visible, for code that navigates later, such as a response
 * handler. While the code of the next page loads, the previous page is hidden, but still mounted.
 */
export function useIsShown(): RefObject<boolean> {
  const isShown = useRef(false);
  // When React hides a component, it cleans up its layout effects, but not its other effects.
  useLayoutEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}

import { type RefObject, useEffect, useRef } from 'react';

/** Returns a ref that tells code that runs later, such as a response handler, if the component is still mounted. */
export function useIsMounted(): RefObject<boolean> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}

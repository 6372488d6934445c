import { type RefObject, useEffect, useRef } from 'react';

/** Tells what runs later, such as the answer to a request, whether the component is still there. */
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

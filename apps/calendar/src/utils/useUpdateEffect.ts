import { type DependencyList, useEffect, useRef } from 'react';

/** An effect that skips the first render. It doesn't support a cleanup function. */
export function useUpdateEffect(callback: () => void, deps: DependencyList) {
  const isMounted = useRef(false);
  useEffect(() => {
    if (isMounted.current) {
      callback();
    }
    isMounted.current = true;
  }, deps);
}

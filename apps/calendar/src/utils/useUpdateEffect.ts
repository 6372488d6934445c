import { type DependencyList, useEffect, useRef } from 'react';

/** An effect that leaves out the first render. It has no clean-up step. */
export function useUpdateEffect(callback: () => void, deps: DependencyList) {
  const isMounted = useRef(false);
  useEffect(() => {
    if (isMounted.current) {
      callback();
    }
    isMounted.current = true;
  }, deps);
}

import { useEffect } from 'react';

/** Calls `onKeyDown` when one of the keys is pressed anywhere in the document. */
export function useKeyDown(keys: readonly string[], onKeyDown: (event: KeyboardEvent) => void): void {
  useEffect(() => {
    const handle = (event: KeyboardEvent) => {
      if (keys.includes(event.key)) onKeyDown(event);
    };
    document.addEventListener('keydown', handle);
    return () => document.removeEventListener('keydown', handle);
  }, [onKeyDown, ...keys]);
}

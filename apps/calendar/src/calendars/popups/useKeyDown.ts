import { useEffect } from 'react';

/** Listens to some keys, wherever in the document they are pressed. */
export function useKeyDown(keys: readonly string[], onKeyDown: (event: KeyboardEvent) => void): void {
  useEffect(() => {
    const handle = (event: KeyboardEvent) => {
      if (keys.includes(event.key)) onKeyDown(event);
    };
    document.addEventListener('keydown', handle);
    return () => document.removeEventListener('keydown', handle);
  }, [onKeyDown, ...keys]);
}

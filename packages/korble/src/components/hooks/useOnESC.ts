/*
 * Listens for Escape on the document while switched on.
 */
import { useEffect } from 'react';

const ESC_CODES: readonly (string | number)[] = ['Escape', 'Esc', 27];

interface OnEscOptions {
  onEsc: (event: KeyboardEvent) => void;
  shouldAddListener?: boolean;
}

/** Calls `onEsc` when Escape is pressed anywhere in the document. */
export function useOnESC({ onEsc, shouldAddListener = true }: OnEscOptions): void {
  useEffect(() => {
    if (!shouldAddListener) return;
    const onKeyDown = (event: KeyboardEvent) => {
      // A non-empty `key` decides alone; the numeric code counts only without one. Thus "a" never
      // matches, whatever its code.
      if (ESC_CODES.includes(event.key || event.keyCode || event.which)) onEsc(event);
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [onEsc, shouldAddListener]);
}

import { useLayoutEffect, useState } from 'react';
import { useLatest } from '../../utils/useLatest';

interface VerticalKeyCounterOptions {
  /** If false, keys are ignored. */
  isEnabled: boolean;
  /** How many items there are. */
  limit: number;
  /** Called on Enter with the index of the current item. */
  onSelect: (index: number) => void;
  /** Called on Tab. */
  onExit: () => void;
  /** Called on ArrowUp if the first item is the current one. */
  onFirstOut: () => void;
}

/** Returns the index of the item that the arrow keys have reached in a list. Resets when `isEnabled` changes. */
export function useVerticalKeyCounter({ isEnabled, limit, ...handlers }: VerticalKeyCounterOptions): number {
  const [counter, setCounter] = useState(0);

  const latest = useLatest((event: KeyboardEvent) => {
    switch (event.key) {
      case 'Enter':
        event.preventDefault();
        handlers.onSelect(counter);
        break;
      case 'Tab':
        handlers.onExit();
        break;
      case 'ArrowDown':
      case 'Down':
        event.preventDefault();
        if (counter < limit - 1) setCounter(counter + 1);
        break;
      case 'ArrowUp':
      case 'Up':
        event.preventDefault();
        if (counter === 0) handlers.onFirstOut();
        else setCounter(counter - 1);
        break;
    }
  });

  useLayoutEffect(() => {
    setCounter(0);
    if (!isEnabled) return;
    const onKeyDown = (event: KeyboardEvent) => latest.current(event);
    // Uses the capture phase, which the key event that enabled the list has already passed.
    document.addEventListener('keydown', onKeyDown, true);
    return () => document.removeEventListener('keydown', onKeyDown, true);
  }, [isEnabled]);

  return counter;
}

import { useLayoutEffect, useState } from 'react';
import { useLatest } from '../../utils/useLatest';

interface VerticalKeyCounterOptions {
  /** While it is off, keys do nothing. */
  isEnabled: boolean;
  /** How many items there are. */
  limit: number;
  /** Enter, with the index of the item that was reached. */
  onSelect: (index: number) => void;
  /** Tab. */
  onExit: () => void;
  /** The arrow up on the first item. */
  onFirstOut: () => void;
}

/** The index of the item that arrow keys have reached in a list. It begins anew whenever it is switched on or off. */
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
    // Caught on its way down: the key that switched the list on is past this point and doesn't count.
    document.addEventListener('keydown', onKeyDown, true);
    return () => document.removeEventListener('keydown', onKeyDown, true);
  }, [isEnabled]);

  return counter;
}

import { type Dispatch, type KeyboardEvent, type SetStateAction, useState } from 'react';

interface CyclicIndexOptions {
  /** How many items there are. */
  limit: number;
  /** Called with the index when Enter is pressed on an item. */
  onSelect: (index: number) => void;
  /** -1 when no item is highlighted at first. */
  initialValue: number;
}

type CyclicIndex = [number, Dispatch<SetStateAction<number>>, (event: KeyboardEvent) => void];

/** Moves the highlight in a list with the arrow keys, cyclically. Returns its index, a setter and the key handler. */
export function useCyclicIndex({ limit, onSelect, initialValue }: CyclicIndexOptions): CyclicIndex {
  const [index, setIndex] = useState(initialValue);

  const onKeyDown = (event: KeyboardEvent) => {
    switch (event.key) {
      case 'Enter':
        if (index >= 0 && index < limit) {
          event.preventDefault();
          onSelect(index);
        }
        break;
      case 'ArrowDown':
      case 'Down':
        event.preventDefault();
        if (limit > 0) setIndex((index + 1) % limit);
        break;
      case 'ArrowUp':
      case 'Up':
        event.preventDefault();
        if (limit > 0) setIndex((index - 1 + limit + (index === -1 ? 1 : 0)) % limit);
        break;
    }
  };

  return [index, setIndex, onKeyDown];
}

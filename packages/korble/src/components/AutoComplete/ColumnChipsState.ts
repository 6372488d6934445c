import { useLayoutEffect, useRef } from 'react';
import type { AutoCompleteState } from './AutoCompleteState';

interface ColumnChipsOptions<Item> {
  state: AutoCompleteState;
  selected: readonly Item[];
  /** How many chips a resting field shows. */
  showLimit?: number;
  ignoreScrollToBottom?: boolean;
}

/**
 * Which chips a field shows that lists them in a column: the first few while it rests, all of them, scrolled to the
 * newest, while the user works in it. `containerRef` belongs on the element that scrolls.
 */
export function useColumnChipsState<Item>(options: ColumnChipsOptions<Item>) {
  const { state, selected, showLimit = 3, ignoreScrollToBottom = false } = options;
  const containerRef = useRef<HTMLDivElement>(null);
  const isChipsCropped = state === 'selected' || state === 'selectedHovered';
  const shownOptions = isChipsCropped ? selected.slice(0, showLimit) : selected;

  useLayoutEffect(() => {
    const container = containerRef.current;
    if (state === 'selectedFocused' && container && !ignoreScrollToBottom) {
      container.scrollTop = container.scrollHeight;
    }
  }, [selected, state]);

  return {
    isChipsCropped,
    shownOptions,
    hiddenOptionsCount: selected.length - shownOptions.length,
    containerRef,
  };
}

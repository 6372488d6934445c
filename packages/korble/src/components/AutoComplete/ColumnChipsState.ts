import { useLayoutEffect, useRef } from 'react';
import type { AutoCompleteState } from './AutoCompleteState';

interface ColumnChipsOptions<Item> {
  state: AutoCompleteState;
  selected: readonly Item[];
  /** Maximum number of chips while the field isn't focused. */
  showLimit?: number;
  ignoreScrollToBottom?: boolean;
}

/**
 * Returns the chips to show in a field that lists them in a column: the first few until the field is focused, then all
 * of them, scrolled to the last one. Attach `containerRef` to the scrolling element.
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

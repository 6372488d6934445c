import { type FocusEvent, useRef } from 'react';

/** For a field that opens a list whenever it takes the focus. What comes back together with the page it had before. */
export function useOpenOnFocus(open: () => void, onBlur: () => void) {
  const isPageLeft = useRef(false);
  return {
    onFocus() {
      if (!isPageLeft.current) open();
    },
    onBlur({ currentTarget }: FocusEvent) {
      isPageLeft.current = document.activeElement === currentTarget;
      onBlur();
    },
  };
}

import { type FocusEvent, useRef } from 'react';

/** Handlers that open a field on focus, except when it regains the focus because the user returns to the page. */
export function useOpenOnFocus(open: () => void, onBlur: () => void) {
  const hasPageLostFocus = useRef(false);
  return {
    onFocus() {
      if (!hasPageLostFocus.current) open();
    },
    onBlur({ currentTarget }: FocusEvent) {
      hasPageLostFocus.current = document.activeElement === currentTarget;
      onBlur();
    },
  };
}

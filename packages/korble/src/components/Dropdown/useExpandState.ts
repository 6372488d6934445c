import { useState } from 'react';

interface ExpandStateOptions {
  /** If boolean, the state is controlled, and requests to change it are only passed to `onChangeExpandState`. */
  open?: boolean | null;
  onChangeExpandState?: (isOpen: boolean) => void;
}

/** Returns whether a panel is open, and functions to toggle and hide it. The state can be controlled with `open`. */
export function useExpandState({ open, onChangeExpandState }: ExpandStateOptions) {
  const [isInternallyOpen, setIsInternallyOpen] = useState(false);
  const isControlled = typeof open === 'boolean';
  const isOpen = isControlled ? open : isInternallyOpen;

  const toggle = () => {
    if (!isControlled) setIsInternallyOpen(!isOpen);
    onChangeExpandState?.(!isOpen);
  };

  const hide = () => {
    if (open !== false) onChangeExpandState?.(false);
    if (!isControlled) setIsInternallyOpen(false);
  };

  return { isOpen, isControlled, toggle, hide };
}

import { useState } from 'react';

interface ExpandStateOptions {
  /** If boolean, the state is controlled, and requests to change it are only passed to `onChangeExpandState`. */
  open?: boolean | null;
  onChangeExpandState?: (isOpen: boolean) => void;
}

/** Returns whether a panel is open, and functions to toggle and hide it. The state can be controlled with `open`. */
export function useExpandState({ open, onChangeExpandState }: ExpandStateOptions) {
  const [isOpenInside, setIsOpenInside] = useState(false);
  const isControlled = typeof open === 'boolean';
  const isOpen = isControlled ? open : isOpenInside;

  const toggle = () => {
    if (!isControlled) setIsOpenInside(!isOpen);
    onChangeExpandState?.(!isOpen);
  };

  const hide = () => {
    if (open !== false) onChangeExpandState?.(false);
    if (!isControlled) setIsOpenInside(false);
  };

  return { isOpen, isControlled, toggle, hide };
}

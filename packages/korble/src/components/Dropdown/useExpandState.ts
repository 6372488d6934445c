import { useState } from 'react';

interface ExpandStateOptions {
  /** Given, the owner decides and is only told what the user asks for. */
  open?: boolean | null;
  onChangeExpandState?: (isOpen: boolean) => void;
}

/** Whether a panel is open, with the requests to toggle and to close it. */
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

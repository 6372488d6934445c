import { type RefObject, useEffect, useId, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import type { SelectOption, SelectProps } from './SelectProps';

/** The state of a select's menu: whether it is open and which option is focused. `wrapper` contains the select. */
export function useMenu(
  wrapper: RefObject<Element | null>,
  { disabled, onOpenMenu, onCloseMenu }: SelectProps,
  options: readonly SelectOption[],
) {
  const id = useId();
  const listboxId = `${id}-menu`;
  const getOptionId = (index: number) => `${id}-${index}`;
  const [isOpen, setIsOpen] = useState(false);
  const [focused, setFocused] = useState<{ index: number; value?: unknown }>({ index: -1 });
  const setFocusedIndex = (index: number) => setFocused({ index, value: options[index]?.value });
  const isFocused = (option?: SelectOption) => option?.value === focused.value;
  // Options may be added or removed while the menu is open. The focus stays on the option with the same value.
  const focusedIndex = isFocused(options[focused.index]) ? focused.index : options.findIndex(isFocused);

  const open = (index: number) => {
    if (isOpen || disabled) return;
    setFocusedIndex(index);
    setIsOpen(true);
    // Called in the same batch, so that the owner can move the menu's container before the menu positions itself.
    handleEvent(onOpenMenu);
  };

  const close = () => {
    if (!isOpen) return;
    setIsOpen(false);
    handleEvent(onCloseMenu);
  };

  const scrollTo = (index: number) => {
    setFocusedIndex(index);
    document.getElementById(getOptionId(index))?.scrollIntoView({ block: 'nearest' });
  };

  // Closes the menu on a press elsewhere, because not every press blurs the control.
  useEffect(() => {
    if (!isOpen) return;
    const onPointerDown = ({ target }: PointerEvent) => {
      const parts = [wrapper.current, document.getElementById(listboxId)];
      if (!parts.some((part) => part?.contains(target as Node))) close();
    };
    document.addEventListener('pointerdown', onPointerDown, true);
    return () => document.removeEventListener('pointerdown', onPointerDown, true);
  });

  useEffect(() => {
    if (disabled) close();
  }, [disabled]);

  return { isOpen, open, close, focusedIndex, setFocusedIndex, scrollTo, listboxId, getOptionId };
}

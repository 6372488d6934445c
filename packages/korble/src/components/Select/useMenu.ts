import { type RefObject, useEffect, useId, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import type { SelectOption, SelectProps } from './SelectProps';

/** Whether the menu of the select in `wrapper` is open, and which of its options the next key starts from. */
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
  // Options that come or go while the menu is open must not slip under the next key.
  const focusedIndex = isFocused(options[focused.index]) ? focused.index : options.findIndex(isFocused);

  const open = (index: number) => {
    if (isOpen || disabled) return;
    setFocusedIndex(index);
    setIsOpen(true);
    // In the same step, so that an owner can move the menu's container before the menu finds its place in it.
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

  // Not every press elsewhere takes the focus away.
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

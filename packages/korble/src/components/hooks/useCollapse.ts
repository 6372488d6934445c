import { type RefObject, type TransitionEvent, useLayoutEffect } from 'react';

interface CollapseOptions {
  /** The block whose height changes. Its styles must define transitions for height and opacity. */
  collapsedBlock: RefObject<HTMLElement | null>;
  /** The element inside the block whose height is measured, without its margins. */
  contentWrapper: RefObject<HTMLElement | null>;
  open: boolean;
}

function setOverflow(block: HTMLElement, overflow: 'hidden' | ''): void {
  block.style.overflow = overflow;
}

function setHeight(block: HTMLElement, height: number | 'auto'): void {
  if (height !== 0) setOverflow(block, '');
  block.style.height = height === 'auto' ? height : `${height}px`;
  // Reading the height forces a layout, so that the next change is animated from this height.
  void block.clientHeight;
}

/** Opens and closes a block by animating its height. The caller must pass `onTransitionEnd` to the block. */
export function useCollapse({ collapsedBlock, contentWrapper, open }: CollapseOptions) {
  useLayoutEffect(() => {
    const block = collapsedBlock.current;
    if (!block || open) return;
    setHeight(block, 0);
    setOverflow(block, 'hidden');
  }, []);

  useLayoutEffect(() => {
    const block = collapsedBlock.current;
    const content = contentWrapper.current;
    if (!block || !content) return;
    const isCollapsed = block.style.height === '0px';
    if (open === !isCollapsed) return;
    // If the height already fits, there is no transition, and `onTransitionEnd` would never set it to "auto".
    const isUnfolded = open && block.clientHeight === content.clientHeight;
    setHeight(block, isUnfolded ? 'auto' : content.clientHeight);
    if (!open) setHeight(block, 0);
  }, [open, collapsedBlock, contentWrapper]);

  const onTransitionEnd = ({ propertyName }: Pick<TransitionEvent, 'propertyName'>) => {
    const block = collapsedBlock.current;
    if (!block) return;
    if (!open && propertyName === 'opacity') setOverflow(block, 'hidden');
    if (open && propertyName === 'height' && block.style.height !== 'auto') setHeight(block, 'auto');
  };

  return { onTransitionEnd };
}

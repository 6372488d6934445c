import { type RefObject, type TransitionEvent, useLayoutEffect } from 'react';

interface CollapseOptions {
  /** The block whose height changes. Its styles must give it transitions of height and opacity. */
  collapsedBlock: RefObject<HTMLElement | null>;
  /** The element inside it that is measured; its outer margins do not count. */
  contentWrapper: RefObject<HTMLElement | null>;
  open: boolean;
}

function setOverflow(block: HTMLElement, overflow: 'hidden' | ''): void {
  block.style.overflow = overflow;
}

function setHeight(block: HTMLElement, height: number | 'auto'): void {
  if (height !== 0) setOverflow(block, '');
  block.style.height = height === 'auto' ? height : `${height}px`;
  // Reading the height applies it, so that the next change of height moves from here.
  void block.clientHeight;
}

/** Opens and closes a block by its height. The owner hands `onTransitionEnd` to the block. */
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
    // A height that fits already does not animate, so no end of a transition would let it follow the content.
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

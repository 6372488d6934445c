import { type RefObject, useEffect, useRef } from 'react';
import { useLatest } from '../../utils/useLatest';

type ElementRef = RefObject<HTMLElement | null>;

const NO_REFS: readonly ElementRef[] = [];

/** Calls `onOutsideClick` on clicks outside a control. Returns a ref for the control and one for its overlay. */
export function useOutsideClick(
  onOutsideClick: () => void,
  isEnabled = true,
  ignoredRootsRefs: readonly ElementRef[] = NO_REFS,
) {
  const container = useRef<HTMLDivElement>(null);
  const overlay = useRef<HTMLDivElement>(null);
  const latest = useLatest({ onOutsideClick, ignoredRootsRefs });

  useEffect(() => {
    if (!isEnabled) return;
    const onClick = ({ target }: MouseEvent) => {
      if (!(target instanceof Node) || !container.current) return;
      const roots = [container, overlay, ...latest.current.ignoredRootsRefs];
      if (!roots.some((root) => root.current?.contains(target))) latest.current.onOutsideClick();
    };
    // Uses the capture phase, before other handlers can remove the target from the page.
    document.addEventListener('click', onClick, true);
    return () => document.removeEventListener('click', onClick, true);
  }, [isEnabled]);

  return [container, overlay] as const;
}

import { useLayoutEffect, useRef, useState } from 'react';

function setHeight(element: HTMLElement, height: string): void {
  element.style.height = height;
  // Reading the height applies it, so that the next change of height moves from here.
  void element.clientHeight;
}

/**
 * Unfolds and folds a body by its height, from wherever it stands at that moment. The body takes `style`, which never
 * changes, and calls `releaseHeight` when its transitions end.
 */
export function useFoldingHeight(isUnfolded: boolean) {
  const body = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const wasUnfolded = useRef(isUnfolded);
  const [style] = useState({ height: isUnfolded ? 'auto' : 0 });

  useLayoutEffect(() => {
    if (!body.current || !content.current || wasUnfolded.current === isUnfolded) return;
    wasUnfolded.current = isUnfolded;
    const contentHeight = content.current.clientHeight;
    setHeight(body.current, `${body.current.clientHeight}px`);
    setHeight(body.current, `${isUnfolded ? contentHeight : 0}px`);
  }, [isUnfolded]);

  /** Lets an unfolded body follow its content again. */
  const releaseHeight = () => {
    if (isUnfolded && body.current) setHeight(body.current, 'auto');
  };

  return { body, content, style, releaseHeight };
}

import { useLayoutEffect, useRef, useState } from 'react';

function setHeight(element: HTMLElement, height: string): void {
  element.style.height = height;
  // Reading the height forces a layout, so that the next change of height animates from here.
  void element.clientHeight;
}

/**
 * Animates the height of a body from its current value when `isUnfolded` changes. The caller passes `style`, which
 * never changes, to the body and calls `releaseHeight` when the body's transitions end.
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

  /** Lets the height of an unfolded body follow its content again. */
  const releaseHeight = () => {
    if (isUnfolded && body.current) setHeight(body.current, 'auto');
  };

  return { body, content, style, releaseHeight };
}

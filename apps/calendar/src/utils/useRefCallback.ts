import { type RefCallback, type RefObject, useState } from 'react';

/**
 * Returns a ref object and the callback ref that sets it. Whenever the element changes, the ref object is replaced, so
 * that the component renders again and effects that depend on the ref run again.
 */
export function useRefCallback<Node extends Element>(): [RefObject<Node | null>, RefCallback<Node>] {
  const [ref, setRef] = useState<RefObject<Node | null>>({ current: null });
  const [setElement] = useState<RefCallback<Node>>(() => (current: Node | null) => setRef({ current }));
  return [ref, setElement];
}

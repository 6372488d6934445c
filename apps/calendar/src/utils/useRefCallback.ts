import { type RefCallback, type RefObject, useState } from 'react';

/**
 * A reference whose record is a new one whenever its element changes: the component draws again, and effects that list
 * the record run again.
 */
export function useRefCallback<Node extends Element>(): [RefObject<Node | null>, RefCallback<Node>] {
  const [ref, setRef] = useState<RefObject<Node | null>>({ current: null });
  const [setElement] = useState<RefCallback<Node>>(() => (current: Node | null) => setRef({ current }));
  return [ref, setElement];
}

import { type Ref, type RefCallback, useCallback } from 'react';

type OptionalRef<Node> = Ref<Node> | undefined;

/** Hands an element to a reference. What comes back takes it away again. */
function attach<Node>(ref: OptionalRef<Node>, element: Node): () => void {
  if (typeof ref === 'function') {
    const detach = ref(element);
    return typeof detach === 'function' ? detach : () => ref(null);
  }
  if (!ref) return () => {};
  ref.current = element;
  return () => {
    ref.current = null;
  };
}

/** One callback that hands the element to every reference. It stays the same as long as they do. */
export function useMergeRefs<Node>(...refs: OptionalRef<Node>[]): RefCallback<Node> {
  return useCallback((element: Node) => {
    const detachers = refs.map((ref) => attach(ref, element));
    return () => {
      for (const detach of detachers) detach();
    };
  }, refs);
}

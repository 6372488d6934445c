import { type Ref, type RefCallback, useCallback } from 'react';

type OptionalRef<Node> = Ref<Node> | undefined;

/** Sets a ref to an element. Returns the function that clears the ref. */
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

/** Returns one callback ref that sets all given refs. It stays the same as long as they do. */
export function useMergeRefs<Node>(...refs: OptionalRef<Node>[]): RefCallback<Node> {
  return useCallback((element: Node) => {
    const detachers = refs.map((ref) => attach(ref, element));
    return () => {
      for (const detach of detachers) detach();
    };
  }, refs);
}

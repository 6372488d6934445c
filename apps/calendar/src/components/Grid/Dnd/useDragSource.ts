import { type DependencyList, useEffect, useState } from 'react';
import { DragSource } from './DragSource';

/** Returns an element's drag source. Creates a new one whenever the element or a dependency changes. */
export function useDragSource(element: HTMLElement | null, deps: DependencyList = []): DragSource | null {
  const [source, setSource] = useState<DragSource | null>(null);
  useEffect(() => {
    if (!element) return;
    const newSource = new DragSource(element);
    setSource(newSource);
    return () => {
      newSource.release();
      setSource(null);
    };
  }, [element, ...deps]);
  return source;
}

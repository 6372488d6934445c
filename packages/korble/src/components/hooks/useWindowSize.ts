import { useLayoutEffect, useState } from 'react';

export interface WindowSize {
  width: number | undefined;
  height: number | undefined;
}

/** All components share one resize listener on the window. */
const listeners = new Set<(size: WindowSize) => void>();

const measure = (): WindowSize => ({ width: window.innerWidth, height: window.innerHeight });

function onResize(): void {
  const size = measure();
  for (const listener of [...listeners]) listener(size);
}

function watchWindowSize(listener: (size: WindowSize) => void): () => void {
  if (listeners.size === 0) window.addEventListener('resize', onResize);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) window.removeEventListener('resize', onResize);
  };
}

/** Returns the window's size in px. Both values are undefined on the first render. */
export function useWindowSize(): WindowSize {
  const [size, setSize] = useState<WindowSize>({ width: undefined, height: undefined });

  useLayoutEffect(() => {
    setSize(measure());
    return watchWindowSize(setSize);
  }, []);

  return size;
}

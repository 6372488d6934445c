import { useEffect, useState } from 'react';

function useWindowSize(side: 'innerHeight' | 'innerWidth'): number {
  const [size, setSize] = useState(() => window[side]);
  useEffect(() => {
    const update = () => setSize(window[side]);
    window.addEventListener('resize', update);
    return () => window.removeEventListener('resize', update);
  }, []);
  return size;
}

/** The window's inner height in pixels, kept current. */
export const useResizeHeight = () => useWindowSize('innerHeight');

/** The window's inner width in pixels, kept current. */
export const useResizeWidth = () => useWindowSize('innerWidth');

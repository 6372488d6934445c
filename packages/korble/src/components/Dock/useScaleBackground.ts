import { useLayoutEffect } from 'react';
import { SHOW_ANIMATION_DURATION } from './Sheet';

/** Shrinks the element behind a dock while the dock is shown. */
export function useScaleBackground(element: HTMLElement | null | undefined, isShown: boolean): void {
  useLayoutEffect(() => {
    if (!element) return;
    const { style } = element;
    style.transition = `transform ${SHOW_ANIMATION_DURATION}s`;
    if (!isShown) return;
    style.transform = 'scale(.8)';
    return () => {
      style.transform = '';
    };
  }, [element, isShown]);
}

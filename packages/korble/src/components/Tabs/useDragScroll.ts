import { type MouseEvent as ReactMouseEvent, type RefObject, useEffect, useRef, useState } from 'react';
import { throttle } from '../utils/throttle';

const MOUSE_MOVE_THROTTLE_MS = 10;
/** How far a pressed pointer may move without scrolling, in pixels. */
const TABS_HANDLE_DRAGGING_TOLERANCE = 5;

/** Lets the user scroll an element horizontally by dragging it with the mouse. Pass `onMouseDown` to the element. */
export function useDragScroll(element: RefObject<HTMLElement | null>) {
  const [isDragging, setIsDragging] = useState(false);
  const stop = useRef<() => void>(undefined);

  useEffect(() => () => stop.current?.(), []);

  const onMouseDown = ({ clientX: startX }: ReactMouseEvent) => {
    stop.current?.();
    const startScrollLeft = element.current?.scrollLeft ?? 0;
    let hasMoved = false;

    const onMouseMove = throttle(({ clientX, buttons }: MouseEvent) => {
      // There may have been no `mouseup` event for a release over a context menu or outside the window.
      if (buttons === 0) {
        stop.current?.();
        return;
      }
      hasMoved ||= Math.abs(clientX - startX) >= TABS_HANDLE_DRAGGING_TOLERANCE;
      if (!hasMoved || !element.current) return;
      setIsDragging(true);
      element.current.scrollLeft = Math.max(startScrollLeft + startX - clientX, 0);
    }, MOUSE_MOVE_THROTTLE_MS);

    stop.current = () => {
      window.removeEventListener('mousemove', onMouseMove);
      window.removeEventListener('mouseup', stop.current!);
      stop.current = undefined;
      setIsDragging(false);
    };
    window.addEventListener('mousemove', onMouseMove, { passive: true });
    window.addEventListener('mouseup', stop.current, { passive: true });
  };

  return { isDragging, onMouseDown };
}

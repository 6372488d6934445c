/*
 * Mirrors an element's scroll state in a thumb, and turns thumb drags back into scrolling. The
 * scrolling element is the only source of truth: dragging just changes its offset, and the
 * resulting scroll event repositions the thumb. Styles are written directly to the DOM, without a
 * React render.
 */
import clsx from 'clsx';
import { type PointerEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import styles from './ScrollTrack.module.css';

const AXES = {
  x: { offset: 'scrollLeft', total: 'scrollWidth', visible: 'clientWidth', start: 'left', size: 'width' },
  y: { offset: 'scrollTop', total: 'scrollHeight', visible: 'clientHeight', start: 'top', size: 'height' },
} as const;

interface ScrollTrackProps {
  /** The scrolling element. Its only child must be the content. */
  scroller: RefObject<HTMLElement | null>;
  axis: keyof typeof AXES;
  isShown: boolean;
}

/** A scrollbar with a draggable thumb. */
export function ScrollTrack({ scroller, axis, isShown }: ScrollTrackProps) {
  const mark = useRef<HTMLDivElement>(null);
  const { offset, total, visible, start, size } = AXES[axis];

  useLayoutEffect(() => {
    const element = scroller.current!;
    const updateMark = () => {
      const { style } = mark.current!;
      // With 1000 px of content, 200 visible and an offset of 400, the thumb starts at 40% and is
      // 20% long.
      const toPart = (length: number) => `${(length / element[total]) * 100}%`;
      style.display = element[total] > element[visible] ? '' : 'none';
      style[start] = toPart(element[offset]);
      style[size] = toPart(element[visible]);
    };
    const observer = new ResizeObserver(updateMark);
    observer.observe(element);
    // The content can grow while the scroller keeps its size, so both are observed.
    observer.observe(element.firstElementChild!);
    element.addEventListener('scroll', updateMark, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', updateMark);
    };
  }, [axis]);

  const drag = (event: PointerEvent) => {
    const element = scroller.current!;
    // Capture begins on pointer down and ends on release, so mere hovering doesn't scroll.
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    const distance = axis === 'x' ? event.movementX : event.movementY;
    // Scales thumb distance to content distance: with 1000 px in total and 200 visible, 10 px of
    // drag scrolls 50.
    element[offset] += (distance * element[total]) / element[visible];
  };

  return (
    <div className={clsx(styles.track, styles[axis], !isShown && styles.hidden)}>
      <div
        ref={mark}
        className={styles.mark}
        onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
        onPointerMove={drag}
      />
    </div>
  );
}

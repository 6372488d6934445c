/*
 * Turns the positions of the strip, the head and the list into state for the parent. A layout
 * effect measures when the list, its refs or the parent's scroll position change, and on touch
 * devices a window scroll listener measures as well. Both use `measure` and `setVisibleItems`, so
 * they treat missing elements and counts alike.
 */
import { throttle } from 'es-toolkit';
import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { calculateHidden } from './calculateHidden';

const scrollThrottleDelay = 50;

interface HiddenCounterOptions {
  /** These refs must be new objects whenever their element changes, like those of `useRefCallback`. */
  containerRef: RefObject<HTMLElement | null>;
  headRef: RefObject<HTMLElement | null>;
  listRef: RefObject<HTMLElement | null>;
  listLength: number;
  /** The scroll position of the parent's scroll container. Absent if the page itself scrolls. */
  scrollTop: number | undefined;
  isTouch: boolean;
}

/** Tracks how far the list has scrolled under the head. */
export function useHiddenCounter({
  containerRef,
  headRef,
  listRef,
  listLength,
  scrollTop,
  isTouch,
}: HiddenCounterOptions) {
  /** The number of list items that are still visible. */
  const [hiddenCounter, setHiddenCounter] = useState(0);
  const [isCounterShown, setCounterShown] = useState(false);
  const [isHeadOpened, setHeadOpened] = useState(false);

  const measure = () => {
    const [strip, head, list] = [containerRef, headRef, listRef].map((ref) =>
      ref.current?.getBoundingClientRect(),
    );
    // Null until all three elements are mounted. The callers then leave the counts as they are.
    return strip && head && list ? calculateHidden(strip, list, head.top, isTouch) : null;
  };
  const setVisibleItems = (count: number) => {
    // A count above the list's length is ignored, not clamped: with 3 items, a result of 4 keeps
    // the previous number.
    if (count <= listLength) setHiddenCounter(count);
  };

  useLayoutEffect(() => {
    const isScrolled = document.documentElement.scrollTop !== 0 || scrollTop !== 0;
    setCounterShown(isScrolled && listLength > 0);
    const position = measure();
    if (!position) return;
    setVisibleItems(position.visibleItems);
    setHeadOpened(position.isHidden);
  }, [headRef, listRef, listLength, scrollTop]);

  useEffect(() => {
    if (!isTouch) return;
    let frame = 0;
    const syncWithScroll = () => {
      const position = measure();
      if (!position) return;
      if (position.isSliding) setVisibleItems(position.visibleItems);
      setCounterShown(position.isSliding);
      setHeadOpened(position.isHidden);
    };
    // A newer call replaces the frame still waiting, so the list is measured at most once per
    // frame.
    const handleScroll = throttle(() => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(syncWithScroll);
    }, scrollThrottleDelay);

    window.addEventListener('scroll', handleScroll, { passive: true });
    // The throttled call and the frame may both be pending, and would set state from outdated
    // props.
    return () => {
      window.removeEventListener('scroll', handleScroll);
      handleScroll.cancel();
      cancelAnimationFrame(frame);
    };
  }, [headRef, listRef, listLength, scrollTop, isTouch]);

  return { hiddenCounter, setHiddenCounter, isCounterShown, isHeadOpened };
}

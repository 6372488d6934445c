import { type RefObject, useCallback, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { DayEventsPageScrollPositions } from './DayEventsPageScrollPositions';

interface DayScrollOptions {
  wrapper: RefObject<HTMLElement | null>;
  day: Date;
  workingTimeFrom: string;
  scrollPositions: DayEventsPageScrollPositions;
}

/**
 * Opens each day at its saved or initial scroll position. Scrolls there again when all-day events or the user's working
 * time load later, unless the user has already scrolled. Returns the function that saves the position of the day.
 */
export function useDayScroll({
  wrapper,
  day,
  workingTimeFrom,
  scrollPositions,
}: DayScrollOptions): () => void {
  const applied = useRef<{ day: Date; position: number; height: number }>(null);

  const apply = useEffectEvent((height: number) => {
    const { documentElement } = document;
    const last = applied.current;
    if (last?.day === day && last.position !== documentElement.scrollTop) {
      // Only the content above the hours changes its height, so this keeps the visible hours in place.
      if (documentElement.scrollTop) window.scrollBy(0, height - last.height);
      last.height = height;
      return;
    }
    window.scrollTo(
      0,
      scrollPositions.isSaved(day)
        ? scrollPositions.getSavedPosition(day)
        : scrollPositions.getInitialPosition(day, height, wrapper, workingTimeFrom),
    );
    applied.current = { day, position: documentElement.scrollTop, height };
  });

  useLayoutEffect(() => {
    apply(wrapper.current?.offsetHeight ?? 0);
  }, [day, workingTimeFrom]);

  useLayoutEffect(() => {
    if (!wrapper.current) return;
    const observer = new ResizeObserver(([entry]) => apply(entry?.contentRect.height ?? 0));
    observer.observe(wrapper.current);
    return () => observer.disconnect();
  }, []);

  const save = useCallback(() => scrollPositions.savePosition(day), [scrollPositions, day]);
  const leave = useEffectEvent(() => {
    save();
    applied.current = null;
  });
  // Any later than in the clean-up of a layout effect, the page would be empty and scrolled to the top.
  useLayoutEffect(() => () => leave(), []);
  return save;
}

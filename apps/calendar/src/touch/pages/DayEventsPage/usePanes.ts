import { addDays, startOfDay } from 'date-fns';
import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from '../../whenIdle';

/** Pause after a swipe, so that rendering doesn't disturb quick successive swipes. In ms. */
const PAUSE_AFTER_SWIPE = 300;

const NEIGHBOURS = [-1, 0, 1];

/** Phones with this much memory or less, in GB, render only one day at a time. */
const SMALL_MEMORY = 1;
const hasEnoughMemory = () =>
  ((navigator as { deviceMemory?: number }).deviceMemory ?? Infinity) > SMALL_MEMORY;

/**
 * Returns the start times of the days to render: the current day and, once the page is idle, its neighbours. These are
 * only for swiping. The first press of Tab removes them, so that the focus never leaves the visible day.
 */
export function usePanes(day: Date, isLoading: boolean): number[] {
  const shown = day.getTime();
  const [firstDay] = useState(shown);
  const [paneDays, setPaneDays] = useState<number[]>([]);
  const [isUsingKeyboard, setIsUsingKeyboard] = useState(false);

  // The neighbours wait for the first screen to load, unless the user has already swiped.
  const isFirstScreen = shown === firstDay && paneDays.length === 0;
  useEffect(() => {
    if ((isFirstScreen && isLoading) || isUsingKeyboard || !hasEnoughMemory()) return;
    // Because of clock changes, not every day starts at the same hour.
    const days = NEIGHBOURS.map((distance) => startOfDay(addDays(shown, distance)).getTime());
    return whenIdle(
      () => startTransition(() => setPaneDays(days)),
      isFirstScreen ? undefined : PAUSE_AFTER_SWIPE,
    );
  }, [shown, isFirstScreen && isLoading, isUsingKeyboard]);

  useEffect(() => {
    const handleKey = ({ key }: KeyboardEvent) => {
      if (key !== 'Tab') return;
      setIsUsingKeyboard(true);
      setPaneDays([]);
    };
    window.addEventListener('keydown', handleKey, { capture: true });
    return () => window.removeEventListener('keydown', handleKey, { capture: true });
  }, []);

  return paneDays.includes(shown) ? paneDays : [shown];
}

import { addDays, startOfDay } from 'date-fns';
import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from '../../whenIdle';

/** In ms after a swipe, so that quick ones follow each other undisturbed. */
const REST_AFTER_SWIPE = 300;

const NEIGHBOURS = [-1, 0, 1];

/** A phone with so little memory, in GB, draws one day at a time. */
const SMALL_MEMORY = 1;
const hasRoom = () => ((navigator as { deviceMemory?: number }).deviceMemory ?? Infinity) > SMALL_MEMORY;

/**
 * The days that the page holds, by their first moments: the shown one, and its neighbours once the page rests. They are for
 * fingers: the first Tab takes them away, so that the focus never leaves the day in view.
 */
export function usePanes(day: Date, isLoading: boolean): number[] {
  const shown = day.getTime();
  const [firstDay] = useState(shown);
  const [around, setAround] = useState<number[]>([]);
  const [hasKeyboard, setHasKeyboard] = useState(false);

  // Whoever swipes already doesn't wait for the first screen any more.
  const isStart = shown === firstDay && around.length === 0;
  useEffect(() => {
    if ((isStart && isLoading) || hasKeyboard || !hasRoom()) return;
    // Not every day begins at the same hour.
    const days = NEIGHBOURS.map((distance) => startOfDay(addDays(shown, distance)).getTime());
    return whenIdle(() => startTransition(() => setAround(days)), isStart ? undefined : REST_AFTER_SWIPE);
  }, [shown, isStart && isLoading, hasKeyboard]);

  useEffect(() => {
    const handleKey = ({ key }: KeyboardEvent) => {
      if (key !== 'Tab') return;
      setHasKeyboard(true);
      setAround([]);
    };
    window.addEventListener('keydown', handleKey, { capture: true });
    return () => window.removeEventListener('keydown', handleKey, { capture: true });
  }, []);

  return around.includes(shown) ? around : [shown];
}

import { MINUTES_IN_DAY } from '@quillon/calendar-api';
import Fraction from 'fraction.js';
import { intervalFromGuess } from './getFreeInterval';
import type { Inset } from './inset';
import type { Interval } from './interval';

type VerticalRect = Pick<Inset, 'top' | 'bottom'>;

/**
 * Moves a coordinate to the nearest multiple of the step. Where it was at first counts as one too, as long as it lies
 * between the coordinate and the next multiple.
 */
export function roundCoord(current: Fraction, initial: Fraction, stepMinutes: number): Fraction {
  const step = new Fraction(stepMinutes, MINUTES_IN_DAY);
  const above = step.mul(Math.trunc(current.div(step).valueOf()));
  const below = above.add(step);
  const upper = above.lte(initial) && initial.lte(current) ? initial : above;
  const lower = current.lte(initial) && initial.lte(below) ? initial : below;
  return current.sub(upper).lte(lower.sub(current)) ? upper : lower;
}

/** Snaps the top; the height stays. */
export function getNearestRect(
  current: VerticalRect,
  initial: VerticalRect,
  stepMinutes: number,
): VerticalRect {
  const top = roundCoord(current.top, initial.top, stepMinutes);
  return { top, bottom: top.add(current.bottom).sub(current.top) };
}

/** The interval that a dragged rectangle stands for; parts of a minute are dropped. */
export function getFreeIntervalForRect(
  current: VerticalRect,
  initial: VerticalRect,
  day: Date,
  stepMinutes: number,
  minutes: number,
): Interval {
  const { top } = getNearestRect(current, initial, stepMinutes);
  return intervalFromGuess(day, Math.trunc(top.mul(MINUTES_IN_DAY).valueOf()), Math.trunc(minutes));
}

import { MINUTES_IN_DAY } from '@quillon/calendar-api';
import Fraction from 'fraction.js';

/**
 * Rounds a coordinate to the nearest multiple of the step. `initial` counts as a multiple, too, if it lies between the
 * coordinate and the next multiple.
 */
export function roundCoord(current: Fraction, initial: Fraction, stepMinutes: number): Fraction {
  const step = new Fraction(stepMinutes, MINUTES_IN_DAY);
  const above = step.mul(Math.trunc(current.div(step).valueOf()));
  const below = above.add(step);
  const upper = above.lte(initial) && initial.lte(current) ? initial : above;
  const lower = current.lte(initial) && initial.lte(below) ? initial : below;
  return current.sub(upper).lte(lower.sub(current)) ? upper : lower;
}

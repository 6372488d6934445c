import { MINUTES_IN_DAY } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import Fraction from 'fraction.js';
import { getClockMinutes, getClockOffset, getMinutesBetween, type Interval, type Span } from './interval';

/**
 * A block's position in its day column, in exact fractions: vertically of the day, horizontally of the width that is
 * available to blocks. `bottom` = `top` + `height`, `right` = `left` + `width`.
 */
export interface Inset {
  readonly top: Fraction;
  readonly height: Fraction;
  readonly bottom: Fraction;
  readonly left: Fraction;
  readonly width: Fraction;
  readonly right: Fraction;
}

const ZERO = new Fraction(0);
const ONE = new Fraction(1);

export const defaultInset: Inset = {
  top: ZERO,
  height: ZERO,
  bottom: ZERO,
  left: ZERO,
  width: ZERO,
  right: ZERO,
};

/** Caches the fractions, because they are expensive to create and a day has few different minutes. */
const partsOfDay = new Map<number, Fraction>();

/** Whole minutes as a fraction of the day. */
export function getPartOfDay(minutes: number): Fraction {
  let part = partsOfDay.get(minutes);
  if (!part) {
    part = new Fraction(minutes, MINUTES_IN_DAY);
    partsOfDay.set(minutes, part);
  }
  return part;
}

/** From midnight to midnight: 23 or 25 hours when the clock changes. */
export const getDaySpan = (day: Date): Span => ({
  from: startOfDay(day).getTime(),
  to: startOfDay(addDays(day, 1)).getTime(),
});

/** Moves a late start up, so that a block of the minimum height still ends at midnight. */
function getTopMinutes(from: Date, day: Span, minMinutes: number): number {
  if (from.getTime() < day.from) return 0;
  return Math.min(getClockMinutes(from), MINUTES_IN_DAY - minMinutes);
}

/**
 * Uses clock time, like the hour labels, so that a block ends next to its time even on the day of a clock change. If
 * the clock changes at midnight itself, an event that is cut off there ends and continues at midnight by the old clock.
 */
function getHeightMinutes({ from, to }: Interval, day: Span, minMinutes: number): number {
  const [start, end] = [Math.max(from.getTime(), day.from), Math.min(to.getTime(), day.to)];
  const clockChange =
    getClockOffset(Math.min(to.getTime(), day.to - 1)) -
    getClockOffset(Math.max(from.getTime(), day.from - 1));
  return Math.max(getMinutesBetween(start, end + clockChange), minMinutes);
}

/** Returns the place of an interval that takes up the whole width. */
export function makeFullWidthCellInset(interval: Interval, day: Span, minMinutes = 0): Inset {
  const top = getTopMinutes(interval.from, day, minMinutes);
  const height = getHeightMinutes(interval, day, minMinutes);
  return {
    top: getPartOfDay(top),
    height: getPartOfDay(height),
    bottom: getPartOfDay(top + height),
    left: ZERO,
    width: ONE,
    right: ONE,
  };
}

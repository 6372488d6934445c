import { MILLISEC_IN_MINUTE, MINUTES_IN_DAY } from '@quillon/calendar-api';
import type Fraction from 'fraction.js';
import type { Cell, Column } from './cell';
import { type Interval, type Span, toSpan, toWholeMinuteSpan } from './interval';
import { makeColumnInset } from './makeColumnInset';
import { isUnderOrAbove, isWithinInset, type Point } from './point';

/** A proposed event starts at a whole or half hour, unless another event is in the way. */
const STEP_MINUTES = 30;

/** Returns the interval that starts at `clockMinutes` by the clock, even on a day that begins at 01:00. */
export function intervalFromGuess(day: Date, clockMinutes: number, minutes: number): Interval {
  const from = new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, clockMinutes);
  return { from, to: new Date(from.getTime() + minutes * MILLISEC_IN_MINUTE) };
}

/** Returns the interval that starts at the last whole or half hour up to `top`, a fraction of the day. */
export function getFreeIntervalForTop(top: Fraction, day: Date, minutes: number): Interval {
  const steps = Math.trunc(top.mul(MINUTES_IN_DAY / STEP_MINUTES).valueOf());
  return intervalFromGuess(day, steps * STEP_MINUTES, minutes);
}

const findColumn = <Data>(columns: readonly Column<Data>[], point: Point): Column<Data> | undefined =>
  columns.find((column) => isWithinInset(point, makeColumnInset(column)));

interface Obstacle {
  cell: Cell<Interval>;
  span: Span;
}

/** A slot that overlaps an event above the point moves to that event's end. */
function correctFrom(slot: Span, point: Point, obstacles: readonly Obstacle[], length: number): Span {
  const above = obstacles
    .filter(({ cell, span }) => cell.inset.bottom.lte(point.top) && span.to > slot.from)
    .reduce<Span | null>((latest, { span }) => (latest && latest.from >= span.from ? latest : span), null);
  return above ? { from: above.to, to: above.to + length } : slot;
}

/** A slot that reaches into an event below the point ends where that event starts. */
function correctTo(slot: Span, point: Point, obstacles: readonly Obstacle[]): Span {
  const starts = obstacles
    .filter(({ cell, span }) => cell.inset.top.gte(point.top) && span.from < slot.to)
    .map(({ span }) => span.from);
  return starts.length ? { from: slot.from, to: Math.min(...starts) } : slot;
}

/**
 * Returns the interval that a tap on free time proposes: `minutes` from the half hour at or before the point, fitted
 * between the events above and below it. Events shorter than `minMinutes` count as that long.
 */
export function getFreeInterval(
  columns: readonly Column<Interval>[],
  point: Point,
  day: Date,
  minutes: number,
  minMinutes: number,
): Interval {
  const obstacles = (findColumn(columns, point) ?? columns.flat())
    .filter(({ inset }) => isUnderOrAbove(point, inset))
    .map((cell) => ({ cell, span: toWholeMinuteSpan(cell.data, minMinutes) }));
  const guess = toSpan(getFreeIntervalForTop(point.top, day, minutes));
  const slot = correctFrom(guess, point, obstacles, minutes * MILLISEC_IN_MINUTE);
  const { from, to } = correctTo(slot, point, obstacles);
  return { from: new Date(from), to: new Date(to) };
}

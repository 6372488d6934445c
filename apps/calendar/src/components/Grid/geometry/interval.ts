import { type DateRange, MILLISEC_IN_MINUTE, MINUTES_IN_HOUR } from '@quillon/calendar-api';

export type Interval = DateRange;

/** An interval in epoch milliseconds. */
export interface Span {
  from: number;
  to: number;
}

export const getClockMinutes = (date: Date): number => date.getHours() * MINUTES_IN_HOUR + date.getMinutes();

/** How far the clock is ahead of UTC at an instant, in milliseconds. */
export const getClockOffset = (time: number): number =>
  -new Date(time).getTimezoneOffset() * MILLISEC_IN_MINUTE;

/** Shifts both times by their UTC offsets, so that they can be compared as if the clock had never changed. */
export const toClockTimes = ({ from, to }: Interval): Interval => ({
  from: new Date(from.getTime() + getClockOffset(from.getTime())),
  to: new Date(to.getTime() + getClockOffset(to.getTime())),
});

/** The whole minutes that pass between two instants. */
export const getMinutesBetween = (from: number, to: number): number =>
  Math.trunc((to - from) / MILLISEC_IN_MINUTE);

/** Converts an interval. If it is shorter than `minMinutes`, its end moves by the missing minutes. */
export function toSpan(interval: Interval, minMinutes = 0): Span {
  const from = interval.from.getTime();
  const to = interval.to.getTime();
  const missingMinutes = Math.max(0, minMinutes - getMinutesBetween(from, to));
  return { from, to: to + missingMinutes * MILLISEC_IN_MINUTE };
}

/** Like `toSpan`, but truncates the length to whole minutes. */
export function toWholeMinuteSpan(interval: Interval, minMinutes: number): Span {
  const from = interval.from.getTime();
  const minutes = Math.max(getMinutesBetween(from, interval.to.getTime()), minMinutes);
  return { from, to: from + minutes * MILLISEC_IN_MINUTE };
}

/** Spans that only touch do not overlap. */
export const isOverlapping = (one: Span, other: Span): boolean => one.from < other.to && other.from < one.to;

import { startOfUtcDay } from '@quillon/calendar-api';

const isUtcMidnight = (date: Date): boolean => date.getTime() % 86_400_000 === 0;

/**
 * A bound of a full-day event as 00:00 UTC of its calendar day. Older events begin at local midnight. An exact
 * UTC midnight names its day already: west of UTC it lies on the local day before.
 */
export const toFullDayBound = (date: Date): Date => (isUtcMidnight(date) ? date : startOfUtcDay(date));

/** 00:00 of the local day that bears the date which the instant has in UTC, so many days later. */
const localDay = (date: Date, days: number): number =>
  new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate() + days).getTime();

/** Start and end in ms of the time that an event takes on this device: a full-day event, whole local days. */
export function eventInterval(from: Date, to: Date, fullDay: boolean): [start: number, end: number] {
  // The end names the day after the last one.
  return fullDay ? [localDay(from, 0), localDay(to, 0) - 1] : [from.getTime(), to.getTime()];
}

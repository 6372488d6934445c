import { MILLISEC_IN_DAY, startOfUtcDay } from '@quillon/calendar-api';

const isUtcMidnight = (date: Date): boolean => date.getTime() % MILLISEC_IN_DAY === 0;

/**
 * A bound of a full-day event as 00:00 UTC of its calendar day. Older events begin at local midnight. An exact
 * UTC midnight names its day already: west of UTC it lies on the local day before.
 */
export const toFullDayBound = (date: Date): Date => (isUtcMidnight(date) ? date : startOfUtcDay(date));

/** 00:00 of the local day that bears the date which the instant has in UTC. */
const localDay = (date: Date): number =>
  new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()).getTime();

/** Start and end in ms of the time that an event takes on this device: a full-day event, whole local days. */
export function eventInterval(from: Date, to: Date, fullDay: boolean): [start: number, end: number] {
  // The end names the day after the last one.
  return fullDay ? [localDay(from), localDay(to) - 1] : [from.getTime(), to.getTime()];
}

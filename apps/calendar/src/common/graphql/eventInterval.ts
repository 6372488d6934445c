import { isStoredDay, toLocalDay, toStoredDay } from '../../helpers/events/fullDay';

/** A bound of a full-day event as a stored day. Older events begin at local midnight. */
export const toFullDayBound = (date: Date): Date => (isStoredDay(date) ? date : toStoredDay(date));

/** Start and end in ms of the time that an event takes on this device: a full-day event, whole local days. */
export function eventInterval(from: Date, to: Date, fullDay: boolean): [start: number, end: number] {
  // The end names the day after the last one.
  return fullDay
    ? [toLocalDay(from).getTime(), toLocalDay(to).getTime() - 1]
    : [from.getTime(), to.getTime()];
}

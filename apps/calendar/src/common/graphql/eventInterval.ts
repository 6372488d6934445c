import { isStoredDay, toLocalDay, toStoredDay } from '../../helpers/events/fullDay';

/** Converts a bound of an all-day event to midnight UTC. Older events have bounds at local midnight. */
export const toFullDayBound = (date: Date): Date => (isStoredDay(date) ? date : toStoredDay(date));

/** Start and end of an event in epoch ms. An all-day event covers whole days in the device's time zone. */
export function eventInterval(from: Date, to: Date, fullDay: boolean): [start: number, end: number] {
  // The stored end of an all-day event is the day after its last day.
  return fullDay
    ? [toLocalDay(from).getTime(), toLocalDay(to).getTime() - 1]
    : [from.getTime(), to.getTime()];
}

import { MILLISEC_IN_DAY, startOfUtcDay } from '@quillon/calendar-api';
import { addDays, subDays } from 'date-fns';

/*
 * All-day events have dates, not points in time. Each date is stored as 00:00 UTC (a "stored day"), the same for all
 * devices. Forms and the UI use 00:00 local time of the same date (a "local day"). The end is the day after the last
 * one; the UI shows the last one.
 */

interface EventDates {
  from: Date;
  to: Date;
  fullDay: boolean;
}

/** Returns the stored day for the local date of `date`. */
export const toStoredDay = (date: Date): Date => startOfUtcDay(date);

/** Returns the local day for the UTC date of `storedDay`. */
export const toLocalDay = (storedDay: Date): Date =>
  new Date(storedDay.getUTCFullYear(), storedDay.getUTCMonth(), storedDay.getUTCDate());

export const isStoredDay = (date: Date): boolean => date.getTime() % MILLISEC_IN_DAY === 0;

/** Converts an event's dates for saving. The server truncates the dates of all-day events to the day in UTC. */
export const toStoredDates = <Dates extends EventDates>({ from, to, fullDay }: Dates) =>
  fullDay ? { from: toStoredDay(from), to: toStoredDay(to) } : { from, to };

/** Converts a loaded event's dates for forms. Dates that aren't stored days are already in local time. */
export const toLocalDates = ({ from, to, fullDay }: EventDates) => {
  const toLocal = (date: Date) => (fullDay && isStoredDay(date) ? toLocalDay(date) : date);
  return { from: toLocal(from), to: toLocal(to) };
};

/** Returns the last day of an all-day event from its end, in local time. */
export const toLastDay = (end: Date): Date => subDays(end, 1);

/** Returns the end of an all-day event from its last day, in local time. */
export const toFullDayEnd = (lastDay: Date): Date => addDays(lastDay, 1);

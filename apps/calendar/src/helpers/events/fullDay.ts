import { MILLISEC_IN_DAY, startOfUtcDay } from '@quillon/calendar-api';
import { addDays, subDays } from 'date-fns';

/*
 * A full-day event means dates, not instants. Where it is stored, each date is 00:00 UTC of it (a "stored day"), the
 * same for every device. Forms and people see it as 00:00 of the same date on the device's own clock (a "local day").
 * The end is the day after the last one; people are shown the last one.
 */

interface EventDates {
  from: Date;
  to: Date;
  fullDay: boolean;
}

/** The stored day with the date that the device's clock shows at the instant. */
export const toStoredDay = (date: Date): Date => startOfUtcDay(date);

/** The local day with the date that the instant has in UTC. */
export const toLocalDay = (storedDay: Date): Date =>
  new Date(storedDay.getUTCFullYear(), storedDay.getUTCMonth(), storedDay.getUTCDate());

export const isStoredDay = (date: Date): boolean => date.getTime() % MILLISEC_IN_DAY === 0;

/** An event's dates as saves send them: the back end cuts the time off full-day ones, as it stands in UTC. */
export const toStoredDates = <Dates extends EventDates>({ from, to, fullDay }: Dates) =>
  fullDay ? { from: toStoredDay(from), to: toStoredDay(to) } : { from, to };

/** A loaded event's dates as forms hold them. What is no stored day is a time of this device already. */
export const toLocalDates = ({ from, to, fullDay }: EventDates) => {
  const toLocal = (date: Date) => (fullDay && isStoredDay(date) ? toLocalDay(date) : date);
  return { from: toLocal(from), to: toLocal(to) };
};

/** The last day of a full-day event, by its end in local time. */
export const toShownEnd = (end: Date): Date => subDays(end, 1);

/** The end of a full-day event, by its last day in local time. */
export const toFullDayEnd = (lastDay: Date): Date => addDays(lastDay, 1);

import type { Event } from '@quillon/calendar-api';
import { compareAsc, isSameDay } from 'date-fns';

/** The start of the first timed invitation on each date, in order of time; now when there is none. */
export function getUniqDates(invitations: readonly Pick<Event, 'from' | 'fullDay'>[]): Date[] {
  const dates: Date[] = [];
  for (const { from, fullDay } of invitations) {
    if (!fullDay && !dates.some((date) => isSameDay(date, from))) dates.push(from);
  }
  return dates.length ? dates.sort(compareAsc) : [new Date()];
}

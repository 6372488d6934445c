import type { Event } from '@quillon/calendar-api';
import { compareAsc, isSameDay } from 'date-fns';
import { isFullDayEvent } from '../../helpers/events/dayEvents';

/** Returns the start of the first timed invitation on each date, sorted. If there is none, returns the current time. */
export function getUniqDates(invitations: readonly Pick<Event, 'from' | 'to' | 'fullDay'>[]): Date[] {
  const dates: Date[] = [];
  for (const invitation of invitations) {
    const { from } = invitation;
    if (!isFullDayEvent(invitation) && !dates.some((date) => isSameDay(date, from))) dates.push(from);
  }
  return dates.length ? dates.sort(compareAsc) : [new Date()];
}

import { type Event, MILLISEC_IN_DAY } from '@quillon/calendar-api';
import { endOfDay, isSameDay, startOfDay } from 'date-fns';
import { toStoredDay } from './fullDay';

type EventTime = Pick<Event, 'from' | 'to' | 'fullDay'>;

/** Whether the event belongs to the all-day section above the day: `fullDay` is set, or it lasts 24 hours or more. */
export const isFullDayEvent = ({ from, to, fullDay }: EventTime): boolean =>
  fullDay || to.getTime() - from.getTime() >= MILLISEC_IN_DAY;

/** Splits the events of a day into timed and all-day events. Both lists keep the order. */
export function partitionDayEvents<T extends EventTime>(events: readonly T[]) {
  const inDayEvents: T[] = [];
  const fullDayEvents: T[] = [];
  for (const event of events) {
    (isFullDayEvent(event) ? fullDayEvents : inDayEvents).push(event);
  }
  return { inDayEvents, fullDayEvents };
}

/** Whether a timed event touches the day. */
export function filterEventsForToday(event: EventTime, day: Date): boolean {
  if (isFullDayEvent(event)) return false;
  const { from, to } = event;
  return (from <= day && day <= to) || isSameDay(from, day) || isSameDay(to, day);
}

/** Whether an all-day event covers the day. Long events without `fullDay` have times, not just dates. */
export function filterFullDayEventsForToday(event: EventTime, day: Date): boolean {
  if (!isFullDayEvent(event)) return false;
  if (!event.fullDay) return event.from < endOfDay(day) && startOfDay(day) < event.to;
  const storedDay = toStoredDay(day);
  return event.from <= storedDay && storedDay < event.to;
}

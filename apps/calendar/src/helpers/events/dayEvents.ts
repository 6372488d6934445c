import { type Event, MILLISEC_IN_DAY } from '@quillon/calendar-api';
import { endOfDay, isSameDay, startOfDay } from 'date-fns';
import { toStoredDay } from './fullDay';

type EventTime = Pick<Event, 'from' | 'to' | 'fullDay'>;

/** Whether the event stands in the strip above the day: by its flag, or because it takes 24 hours or more. */
export const isFullDayEvent = ({ from, to, fullDay }: EventTime): boolean =>
  fullDay || to.getTime() - from.getTime() >= MILLISEC_IN_DAY;

/** Parts the events of a day in one pass; both lists keep the order. */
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

/** Whether a full-day event covers the day. Long ones without the flag have real times. */
export function filterFullDayEventsForToday(event: EventTime, day: Date): boolean {
  if (!isFullDayEvent(event)) return false;
  if (!event.fullDay) return event.from < endOfDay(day) && startOfDay(day) < event.to;
  const storedDay = toStoredDay(day);
  return event.from <= storedDay && storedDay < event.to;
}

import type { Event } from '@quillon/calendar-api';

/** An event as the day grid takes it and hands it back. */
export interface EventView
  extends Pick<Event, 'uid' | 'recurrenceID' | 'title' | 'from' | 'to' | 'fullDay' | 'status' | 'call'> {
  /** Tells the event apart from all others in the grid. */
  uri: string;
  calendar: { uid: string; color: string | null };
}

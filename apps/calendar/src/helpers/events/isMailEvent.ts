import { EventSource } from '@quillon/calendar-api';

/** Whether the event was created from an e-mail. Its attendees are then defined by the e-mail, not by the calendar. */
export const isMailEvent = (source?: EventSource | null): boolean =>
  source === EventSource.ICS || source === EventSource.ML;

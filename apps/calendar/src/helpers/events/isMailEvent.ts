import { EventSource } from '@quillon/calendar-api';

/** Whether the event was created from an e-mail. Forms don't show the attendees of such events. */
export const isMailEvent = (source?: EventSource | null): boolean =>
  source === EventSource.ICS || source === EventSource.ML;

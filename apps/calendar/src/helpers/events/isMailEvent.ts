import { EventSource } from '@quillon/calendar-api';

/** Whether an event was made from a letter. The letter, not the calendar, then says who takes part. */
export const isMailEvent = (source?: EventSource | null): boolean =>
  source === EventSource.ICS || source === EventSource.ML;

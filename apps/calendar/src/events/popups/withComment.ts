import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** Adds a comment for the attendees to an update. */
export const withComment = (update: EventUpdate, comment: string): EventUpdate => ({
  ...update,
  event: { ...update.event, comment },
});

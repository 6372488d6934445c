import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** The update with a word to the attendees. */
export const withComment = (update: EventUpdate, comment: string): EventUpdate => ({
  ...update,
  event: { ...update.event, comment },
});

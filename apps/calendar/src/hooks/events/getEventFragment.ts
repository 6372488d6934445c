import type { ApolloCache } from '@apollo/client/cache';
import type { EventURI, TypedDocument } from '@quillon/calendar-api';

/** Reads an event from the cache. Returns null if the cache lacks the event or any field of the fragment. */
export function getEventFragment<Data>(
  { uid, calendar, recurrenceID }: EventURI,
  cache: ApolloCache,
  fragment: TypedDocument<Data, never>,
): Data | null {
  try {
    const id = cache.identify({ __typename: 'Event', uid, recurrenceID, calendar: { uid: calendar } });
    return cache.readFragment({ id, fragment }) as Data | null;
  } catch {
    return null;
  }
}

import type {
  ApolloCache,
  ModifierDetails,
  NormalizedCacheObject,
  Reference,
  StoreObject,
} from '@apollo/client/cache';
import type { Event, Time, UID } from '@quillon/calendar-api';

/** An event as the cache holds it: what answers brought of it, with the calendar stored apart. */
export type CachedEvent = Pick<Event, 'uid' | 'recurrenceID'> &
  Partial<Omit<Event, 'from' | 'to' | 'calendar'>> & { from?: Time; to?: Time; calendar: Reference };

export const toCalendarReference = (cache: ApolloCache, uid: UID): Reference => ({
  __ref: cache.identify({ __typename: 'Calendar', uid }) ?? '',
});

/**
 * Changes what the cache holds of an event, or of each occurrence of a series. One that gets another address is named by
 * that in the list of events.
 */
export function changeStoredEvents(
  cache: ApolloCache,
  { uid, calendar }: { uid: UID; calendar: UID },
  change: (event: CachedEvent) => CachedEvent,
): void {
  const calendarReference = toCalendarReference(cache, calendar).__ref;
  const changed = Object.entries(cache.extract() as NormalizedCacheObject).flatMap(([id, record]) => {
    const event = record as unknown as CachedEvent | undefined;
    const isMeant = event?.uid === uid && event.calendar?.__ref === calendarReference;
    return isMeant ? [{ id, next: change(event) as unknown as StoreObject }] : [];
  });
  if (changed.length === 0) return;

  cache.batch({
    update: () => {
      const references = new Map<string, Reference | undefined>();
      for (const { id, next } of changed) {
        // Only such a function is given the means to store a record under an address of its own.
        const store = (value: UID, { toReference }: ModifierDetails) => {
          references.set(id, toReference(next, true));
          return value;
        };
        cache.modify({ id, fields: { uid: store } });
      }
      cache.modify<{ events: Reference[] }>({
        fields: { events: (events) => events.map((event) => references.get(event.__ref) ?? event) },
      });
    },
  });
}

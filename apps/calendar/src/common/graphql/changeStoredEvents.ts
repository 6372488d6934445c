import type {
  ApolloCache,
  ModifierDetails,
  NormalizedCacheObject,
  Reference,
  StoreObject,
} from '@apollo/client/cache';
import type { Event, Time, UID } from '@quillon/calendar-api';

/** An event in the cache: the fields that have been fetched so far, with a reference to the calendar. */
export type CachedEvent = Pick<Event, 'uid' | 'recurrenceID'> &
  Partial<Omit<Event, 'from' | 'to' | 'calendar'>> & { from?: Time; to?: Time; calendar: Reference };

export const toCalendarReference = (cache: ApolloCache, uid: UID): Reference => ({
  __ref: cache.identify({ __typename: 'Calendar', uid }) ?? '',
});

/**
 * Changes an event in the cache, or each cached occurrence of a series. If the change gives an event a new cache ID,
 * the events list is updated to refer to that ID.
 */
export function changeStoredEvents(
  cache: ApolloCache,
  { uid, calendar }: { uid: UID; calendar: UID },
  change: (event: CachedEvent) => CachedEvent,
): void {
  const calendarReference = toCalendarReference(cache, calendar).__ref;
  const changed = Object.entries(cache.extract() as NormalizedCacheObject).flatMap(([id, record]) => {
    const event = record as unknown as CachedEvent | undefined;
    const isMatch = event?.uid === uid && event.calendar?.__ref === calendarReference;
    return isMatch ? [{ id, next: change(event) as unknown as StoreObject }] : [];
  });
  if (changed.length === 0) return;

  cache.batch({
    update: () => {
      const references = new Map<string, Reference | undefined>();
      for (const { id, next } of changed) {
        // Only modifier functions get `toReference`, which can store a record under a new ID.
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

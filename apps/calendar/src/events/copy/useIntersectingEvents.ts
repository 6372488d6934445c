import { useQuery } from '@apollo/client/react';
import { type Event, type IntersectingEvent, IntersectingEventsQuery } from '@quillon/calendar-api';

interface IntersectingEventsOptions {
  events?: readonly Pick<Event, 'uid' | 'recurrenceID' | 'calendar'>[];
  /** Whether to omit events that don't count as busy. */
  onlyTimeReserved?: boolean;
  skip?: boolean;
}

const none: IntersectingEvent[][] = [];

/** Fetches the user's other events that overlap with the given ones, as one list for each given event. */
export function useIntersectingEvents({
  events = [],
  onlyTimeReserved = true,
  skip = false,
}: IntersectingEventsOptions) {
  const { data } = useQuery(IntersectingEventsQuery, {
    variables: {
      onlyTimeReserved,
      events: events.map(({ uid, calendar, recurrenceID }) => ({
        uid,
        calendar: calendar.uid,
        recurrenceID,
      })),
    },
    fetchPolicy: 'cache-and-network',
    skip: skip || events.length === 0,
  });
  return { intersectingEvents: data?.intersectingEvents ?? none };
}

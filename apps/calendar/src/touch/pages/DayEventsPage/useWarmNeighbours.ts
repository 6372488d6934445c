import { useApolloClient } from '@apollo/client/react';
import { FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, endOfDay } from 'date-fns';
import { useEffect } from 'react';
import { getAttendeesLimit } from '../../../hooks/events/attendeesLimit';
import { whenIdle } from '../../whenIdle';

/**
 * Reads the next and the previous day from the cache as soon as the page rests. The cache keeps what it has read, and the
 * first reading of a full day takes a slow phone longer than drawing it. The variables must be those of `useEvents`.
 */
export function useWarmNeighbours(day: Date, loading: boolean): void {
  const client = useApolloClient();
  useEffect(() => {
    if (loading) return;
    const cancels = [1, -1].map((distance) =>
      whenIdle(() => {
        const neighbour = addDays(day, distance);
        const variables = {
          from: neighbour.toISOString(),
          to: endOfDay(neighbour).toISOString(),
          firstAttendees: getAttendeesLimit(),
        };
        client.readQuery({ query: FetchEventsQuery, variables, optimistic: true });
      }),
    );
    return () => {
      for (const cancel of cancels) cancel();
    };
  }, [client, day, loading]);
}

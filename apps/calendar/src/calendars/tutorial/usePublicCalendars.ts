/*
 * Queries the public calendars, returning cached ones first but still asking the server for the
 * current list.
 */
import { useQuery } from '@apollo/client/react';
import { PublicCalendarsQuery } from '@quillon/calendar-api';

/** The calendars that everybody can add. */
export function usePublicCalendars() {
  const { data, loading } = useQuery(PublicCalendarsQuery, { fetchPolicy: 'cache-and-network' });
  return { publicCalendars: data?.publicCalendars, loading };
}

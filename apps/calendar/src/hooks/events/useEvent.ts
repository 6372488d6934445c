import { useQuery } from '@apollo/client/react';
import { type Event, FetchEventQuery, type Time, type UID } from '@quillon/calendar-api';
import { useOnQueryLoaded } from '../../common/graphql/useOnQueryLoaded';
import { useVantrel } from '../useVantrel';
import { getAttendeesLimit } from './attendeesLimit';

interface UseEventOptions {
  eventUID: UID;
  calendarUID: UID;
  /** The original start of an occurrence; null for a single event or a series as a whole. */
  recurrentID?: Time | null;
  firstAttendees?: number;
  skip?: boolean;
}

/** Returns an event, first from the cache, then from the server. */
export function useEvent({
  eventUID,
  calendarUID,
  recurrentID = null,
  firstAttendees = getAttendeesLimit(),
  skip,
}: UseEventOptions) {
  const logger = useVantrel();
  const result = useQuery(FetchEventQuery, {
    variables: { eventUID, calendarUID, recurrentID, firstAttendees },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  useOnQueryLoaded(result, {
    onCompleted: () => logger.send(['event', 'fetch', 'success']),
    onError: () => logger.send(['event', 'fetch', 'failed']),
  });
  const { data, loading, error, refetch } = result;
  return { event: data?.event as Event | undefined, loading, error, refetch };
}

import { useQuery } from '@apollo/client/react';
import { type Event, FetchEventQuery, type Time, type UID } from '@quillon/calendar-api';
import { useQueryAnswers } from '../../common/graphql/useQueryAnswers';
import { useVantrel } from '../useVantrel';
import { getAttendeesLimit } from './attendeesLimit';

interface UseEventOptions {
  eventUID: UID;
  calendarUID: UID;
  /** The start of an occurrence; null for an event that does not repeat. */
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
  const answer = useQuery(FetchEventQuery, {
    variables: { eventUID, calendarUID, recurrentID, firstAttendees },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  useQueryAnswers(answer, {
    onCompleted: () => logger.send(['event', 'fetch', 'success']),
    onError: () => logger.send(['event', 'fetch', 'failed']),
  });
  const { data, loading, error, refetch } = answer;
  return { event: data?.event as Event | undefined, loading, error, refetch };
}

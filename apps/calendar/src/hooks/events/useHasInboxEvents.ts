import { useQuery } from '@apollo/client/react';
import { HAS_INBOX_EVENTS_QUERY, MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useOnQueryLoaded } from '../../common/graphql/useOnQueryLoaded';
import { useVantrel } from '../useVantrel';

const pollInterval = 30 * MILLISEC_IN_SEC;

/** Whether there are invitations that the user hasn't responded to. False until it is known. */
export function useHasInboxEvents(): boolean {
  const logger = useVantrel();
  const result = useQuery(HAS_INBOX_EVENTS_QUERY, {
    variables: { firstAttendees: 0 },
    fetchPolicy: 'cache-and-network',
    pollInterval,
  });
  useOnQueryLoaded(result, {
    onCompleted: () => logger.send('inbox-agenda-success'),
    onError: () => logger.send('inbox-agenda-failed'),
  });
  // After a failure there is no data, so the previous response is used until the next one.
  return (result.data ?? result.previousData)?.inbox?.events?.hasEvents ?? false;
}

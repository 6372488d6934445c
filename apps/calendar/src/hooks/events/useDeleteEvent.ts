import { useApolloClient } from '@apollo/client/react';
import { type DeleteEventInput, DeleteEventMutation } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { useVantrel } from '../useVantrel';

/** Deletes an event or some of its occurrences; on request the promise waits until all shown ranges are loaded anew. */
export function useDeleteEvent() {
  const client = useApolloClient();
  const logger = useVantrel();

  return useCallback(
    async (event: DeleteEventInput, isRefetchEvents = false) => {
      try {
        const result = await client.mutate({ mutation: DeleteEventMutation, variables: { event } });
        if (isRefetchEvents) await reloadEvents();
        logger.send(['event', 'delete', 'success']);
        return result;
      } catch (error) {
        logger.send(['event', 'delete', 'failed']);
        throw error;
      }
    },
    [client, logger],
  );
}

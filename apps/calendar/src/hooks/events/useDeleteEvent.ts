import { useApolloClient } from '@apollo/client/react';
import { type DeleteEventInput, DeleteEventMutation, RecurrenceRange } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { changeStoredEvents } from '../../common/graphql/changeStoredEvents';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import { useVantrel } from '../useVantrel';
import { isEventNotFound } from './findStoredEvent';
import { getUpdateInterval, isInUpdateInterval } from './useUpdatedEventIntervals';

/** Whether an event is missing because an earlier request, whose response was lost, has deleted it. */
function isAlreadyDeleted(
  error: unknown,
  event: DeleteEventInput,
  unconfirmedDeletion: DeleteEventInput | null,
): boolean {
  const isNotFound = getGraphQLErrors(error).some(isEventNotFound);
  // If only the occurrence was deleted before, the following ones may still exist.
  const hadSmallerRange =
    unconfirmedDeletion?.recurrenceRange === RecurrenceRange.ONE &&
    event.recurrenceRange === RecurrenceRange.FOLLOWING;
  return isNotFound && unconfirmedDeletion?.uid === event.uid && !hadSmallerRange;
}

/**
 * Deletes an event or some of its occurrences, and removes them from the cached lists. With `isRefetchEvents`, also
 * reloads all visible ranges before the promise resolves.
 */
export function useDeleteEvent() {
  const client = useApolloClient();
  const logger = useVantrel();
  const unconfirmedDeletion = useRef<DeleteEventInput>(null);

  return useCallback(
    async (event: DeleteEventInput, isRefetchEvents = false): Promise<void> => {
      try {
        await withRequestTimeout((context) =>
          client.mutate({ mutation: DeleteEventMutation, variables: { event }, context }),
        );
      } catch (error) {
        if (!isAlreadyDeleted(error, event, unconfirmedDeletion.current)) {
          if (getGraphQLErrors(error).length === 0) unconfirmedDeletion.current = event;
          logger.send(['event', 'delete', 'failed']);
          throw error;
        }
      }
      const { recurrenceID = null, recurrenceRange } = event;
      const interval = getUpdateInterval({
        uri: { ...event, recurrenceID },
        recurrenceRange: recurrenceRange ?? RecurrenceRange.ALL,
      });
      changeStoredEvents(client.cache, event, (stored) =>
        isInUpdateInterval(interval, stored.recurrenceID) ? { ...stored, isDeleted: true } : stored,
      );
      if (isRefetchEvents) await withRequestTimeout(reloadEvents).catch(() => {});
      logger.send(['event', 'delete', 'success']);
    },
    [client, logger],
  );
}

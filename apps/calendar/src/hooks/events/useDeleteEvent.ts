import { useApolloClient } from '@apollo/client/react';
import { type DeleteEventInput, DeleteEventMutation, RecurrenceRange } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { changeStoredEvents } from '../../common/graphql/changeStoredEvents';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { limitWait } from '../../common/graphql/limitWait';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { useVantrel } from '../useVantrel';
import { EVENT_NOT_FOUND } from './eventErrorTexts';
import { getUpdateInterval, isInUpdateInterval } from './useUpdatedEventIntervals';

/** Whether an event is missing because an earlier request, whose response was lost, has deleted it. */
function isDeletedBefore(
  error: unknown,
  event: DeleteEventInput,
  unanswered: DeleteEventInput | null,
): boolean {
  const isMissing = getGraphQLErrors(error).some(({ message }) => message === EVENT_NOT_FOUND);
  // If only the occurrence was deleted before, the following ones may still exist.
  const isLess =
    unanswered?.recurrenceRange === RecurrenceRange.ONE &&
    event.recurrenceRange === RecurrenceRange.FOLLOWING;
  return isMissing && unanswered?.uid === event.uid && !isLess;
}

/**
 * Deletes an event or some of its occurrences, and removes them from the cached lists. With `isRefetchEvents`, the
 * promise also waits until all visible ranges are reloaded.
 */
export function useDeleteEvent() {
  const client = useApolloClient();
  const logger = useVantrel();
  const unanswered = useRef<DeleteEventInput>(null);

  return useCallback(
    async (event: DeleteEventInput, isRefetchEvents = false): Promise<void> => {
      try {
        await limitWait((context) =>
          client.mutate({ mutation: DeleteEventMutation, variables: { event }, context }),
        );
      } catch (error) {
        if (!isDeletedBefore(error, event, unanswered.current)) {
          if (getGraphQLErrors(error).length === 0) unanswered.current = event;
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
      if (isRefetchEvents) await limitWait(reloadEvents).catch(() => {});
      logger.send(['event', 'delete', 'success']);
    },
    [client, logger],
  );
}

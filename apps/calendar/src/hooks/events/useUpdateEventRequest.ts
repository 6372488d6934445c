import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { isEventUpdated } from '../../helpers/eventForm/EditFields';
import { buildEventUpdate, type UpdateEventData, type UpdateEventRequest } from './buildEventUpdate';
import { getOutcome, storeEventUpdate } from './storeEventUpdate';
import { getUpdateInterval, useUpdatedEventIntervals } from './useUpdatedEventIntervals';

/**
 * Saves the changes of an event in one request. Meanwhile the event is marked, until the shown ranges are loaded anew;
 * the promise does not wait for that. It gives nothing when there was nothing to send.
 */
export function useUpdateEventRequest() {
  const client = useApolloClient();
  const { addUpdateInterval } = useUpdatedEventIntervals();

  return useCallback(
    async (request: UpdateEventRequest): Promise<ApolloClient.MutateResult<UpdateEventData> | undefined> => {
      const { updatedFields, refetchAnyway } = request;
      const needsUpdate = !updatedFields || isEventUpdated(updatedFields);
      if (!needsUpdate && !refetchAnyway) return undefined;

      const removeUpdateInterval = addUpdateInterval(getUpdateInterval(request));
      try {
        const mutation = needsUpdate ? buildEventUpdate(client.cache, request) : null;
        const result = mutation ? await client.mutate({ ...mutation, fetchPolicy: 'no-cache' }) : undefined;
        if (result?.data) storeEventUpdate(client.cache, request, getOutcome(request, result.data));
        reloadEvents().then(removeUpdateInterval);
        return result;
      } catch (error) {
        removeUpdateInterval();
        throw error;
      }
    },
    [client, addUpdateInterval],
  );
}

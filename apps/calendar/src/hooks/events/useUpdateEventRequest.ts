import { useCallback } from 'react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { isEventUpdated } from '../../helpers/eventForm/EditFields';
import type { UpdateEventRequest } from './buildEventUpdate';
import { type UpdateResult, useEventSaves } from './EventSaves';
import { getUpdateInterval, useUpdatedEventIntervals } from './useUpdatedEventIntervals';

/**
 * Saves the changes of an event in one request. The event is marked as being saved until the visible ranges are
 * reloaded, but the promise doesn't wait for that. It resolves with undefined if there was nothing to send.
 */
export function useUpdateEventRequest() {
  const saves = useEventSaves();
  const { addUpdateInterval } = useUpdatedEventIntervals();

  return useCallback(
    async (request: UpdateEventRequest, opened = saves.open(request.uri)): Promise<UpdateResult> => {
      const { updatedFields, refetchAnyway } = request;
      const needsUpdate = !updatedFields || isEventUpdated(updatedFields);
      if (!needsUpdate && !refetchAnyway) return undefined;

      const removeUpdateInterval = addUpdateInterval(getUpdateInterval(request));
      try {
        const result = needsUpdate ? await saves.save(request, opened) : undefined;
        reloadEvents().then(removeUpdateInterval);
        return result;
      } catch (error) {
        removeUpdateInterval();
        throw error;
      }
    },
    [saves, addUpdateInterval],
  );
}

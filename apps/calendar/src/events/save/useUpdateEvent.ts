import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { RecurrenceRange } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { limitWait, type SaveContext } from '../../common/graphql/limitWait';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import type { EditFields } from '../../helpers/eventForm/EditFields';
import type { EventUpdate, UpdateEventData } from '../../hooks/events/buildEventUpdate';
import { useUpdateEventRequest } from '../../hooks/events/useUpdateEventRequest';
import { usePopup } from '../../hooks/popup/usePopup';
import { randomUuid } from '../../utils/randomUuid';
import { useIsMounted } from '../../utils/useIsMounted';
import { useLatest } from '../../utils/useLatest';
import { findMovedEvent } from './findMovedEvent';

export interface EventSave {
  event: EventUpdate;
  /** Absent: everything counts as changed. */
  updatedFields?: readonly EditFields[];
  refetchAnyway?: boolean;
}

type UpdateResult = ApolloClient.MutateResult<UpdateEventData> | undefined;

/** Rejects when the save fails, after the failure has been reported. */
export type HandleUpdateEvent = (save: EventSave) => Promise<UpdateResult>;

export interface UpdateEventEvents {
  /** A request leaves: what changes from now on is not in it. */
  onStart?: () => void;
  /** Gets nothing when there was nothing to send. */
  onSuccess?: (result: UpdateResult) => void;
  onError?: (error: Error, retry: () => void) => void;
}

interface FailedUpdate {
  update: EventUpdate;
  /** The server has not refused it, so it may have carried it out. */
  isUnanswered: boolean;
}

/** What is left to send after a failed attempt; null when the server has carried that out. */
async function resumeUpdate(
  client: ApolloClient,
  update: EventUpdate,
  failed: FailedUpdate,
  context: SaveContext,
): Promise<EventUpdate | null> {
  const next = { ...update, newUID: failed.update.newUID };
  const uri = await findMovedEvent(client, failed.update, context);
  if (!uri) return next;
  if (failed.isUnanswered && isEqual(next, failed.update)) return null;
  const { newCalendar, recurrenceRange } = next;
  return {
    ...next,
    uri,
    newCalendar: newCalendar === uri.calendar ? undefined : newCalendar,
    // What has split off holds nothing but the following ones.
    recurrenceRange: recurrenceRange === RecurrenceRange.FOLLOWING ? RecurrenceRange.ALL : recurrenceRange,
  };
}

/**
 * Sends an event's changes, one save at a time: whoever asks meanwhile gets the running one. A save that is repeated
 * goes on from what the server has done of the first attempt.
 */
export function useUpdateEvent(events: UpdateEventEvents): HandleUpdateEvent {
  const client = useApolloClient();
  const sendUpdate = useUpdateEventRequest();
  const { hidePopup } = usePopup();
  const latest = useLatest({ ...events, hidePopup });
  const isMounted = useIsMounted();
  const running = useRef<Promise<UpdateResult>>(null);
  const failed = useRef<FailedUpdate>(null);

  const send = useCallback(
    ({ event, updatedFields, refetchAnyway }: EventSave): Promise<UpdateResult> =>
      limitWait(async (context) => {
        const update = failed.current
          ? await resumeUpdate(client, event, failed.current, context)
          : { ...event, newUID: randomUuid() };
        if (!update) {
          reloadEvents();
          return undefined;
        }
        const attempt = { update, isUnanswered: true };
        failed.current = attempt;
        try {
          const result = await sendUpdate({ ...update, updatedFields, refetchAnyway, options: { context } });
          failed.current = null;
          return result;
        } catch (error) {
          attempt.isUnanswered = getGraphQLErrors(error).length === 0;
          throw error;
        }
      }),
    [client, sendUpdate],
  );

  return useCallback(
    function update(save) {
      const attempt = async () => {
        latest.current.onStart?.();
        let result: UpdateResult;
        try {
          result = await send(save);
        } catch (error) {
          latest.current.onError?.(error as Error, () => void update(save).catch(() => {}));
          throw error;
        } finally {
          running.current = null;
        }
        // The popup that began it doesn't hear of a repetition. Another page's popup is none of its business.
        if (isMounted.current) latest.current.hidePopup();
        latest.current.onSuccess?.(result);
        return result;
      };
      running.current ??= attempt();
      return running.current;
    },
    [send, latest, isMounted],
  );
}

import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { RecurrenceRange } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { type RefObject, useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { limitWait, type SaveContext } from '../../common/graphql/limitWait';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import type { EditFields } from '../../helpers/eventForm/EditFields';
import type { EventUpdate, UpdateEventData } from '../../hooks/events/buildEventUpdate';
import { storeEventUpdate } from '../../hooks/events/storeEventUpdate';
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

/** What is known of a change until it has been saved. */
export interface Saving {
  running?: Promise<UpdateResult>;
  failed?: FailedUpdate;
}

/** What is left to send after a failed attempt; null when the server has carried that out. */
async function resumeUpdate(
  client: ApolloClient,
  { event, updatedFields }: EventSave,
  failed: FailedUpdate,
  context: SaveContext,
): Promise<EventUpdate | null> {
  const next = { ...event, newUID: failed.update.newUID };
  const address = await findMovedEvent(client, failed.update, context);
  if (address) {
    const { uri, recurrenceRange, organizerEmail } = failed.update;
    const isDone = failed.isUnanswered && isEqual(next, failed.update);
    // Of a half-done attempt only the address is known for certain.
    const done = isDone ? { ...next, updatedFields } : { uri, recurrenceRange, organizerEmail };
    storeEventUpdate(client.cache, done, { address });
    if (isDone) return null;
  }
  const { newCalendar, recurrenceRange } = next;
  const uri = address ?? next.uri;
  // What has split off holds nothing but the following ones.
  const isSplit = address && recurrenceRange === RecurrenceRange.FOLLOWING;
  return {
    ...next,
    uri,
    // The first attempt has moved it, or the user wants it back where it still is.
    newCalendar: newCalendar === uri.calendar ? undefined : newCalendar,
    recurrenceRange: isSplit ? RecurrenceRange.ALL : recurrenceRange,
  };
}

/**
 * Sends an event's changes, one save at a time: whoever asks meanwhile gets the running one. A save that is repeated
 * goes on from what the server has done of the first attempt. Who saves several events puts a new record into
 * `givenSaving` before each.
 */
export function useUpdateEvent(
  events: UpdateEventEvents,
  givenSaving?: RefObject<Saving>,
): HandleUpdateEvent {
  const client = useApolloClient();
  const sendUpdate = useUpdateEventRequest();
  const { hidePopup } = usePopup();
  const latest = useLatest({ ...events, hidePopup });
  const isMounted = useIsMounted();
  const ownSaving = useRef<Saving>({});
  const currentSaving = givenSaving ?? ownSaving;

  const send = useCallback(
    (save: EventSave, saving: Saving): Promise<UpdateResult> =>
      limitWait(async (context) => {
        const { event, updatedFields, refetchAnyway } = save;
        const update = saving.failed
          ? await resumeUpdate(client, save, saving.failed, context)
          : { ...event, newUID: randomUuid() };
        if (!update) {
          reloadEvents();
          return undefined;
        }
        const attempt = { update, isUnanswered: true };
        saving.failed = attempt;
        try {
          const result = await sendUpdate({ ...update, updatedFields, refetchAnyway, options: { context } });
          saving.failed = undefined;
          return result;
        } catch (error) {
          attempt.isUnanswered = getGraphQLErrors(error).length === 0;
          throw error;
        }
      }),
    [client, sendUpdate],
  );

  return useCallback(
    (save) => {
      const saving = currentSaving.current;
      const attempt = async () => {
        latest.current.onStart?.();
        let result: UpdateResult;
        try {
          result = await send(save, saving);
        } catch (error) {
          latest.current.onError?.(error as Error, () => void update().catch(() => {}));
          throw error;
        } finally {
          saving.running = undefined;
        }
        // The popup that began it doesn't hear of a repetition. That of another page or event is none of its business.
        if (isMounted.current && saving === currentSaving.current) latest.current.hidePopup();
        latest.current.onSuccess?.(result);
        return result;
      };
      const update = () => {
        saving.running ??= attempt();
        return saving.running;
      };
      return update();
    },
    [send, latest, isMounted, currentSaving],
  );
}

import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { RecurrenceRange, type UID } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { type RefObject, useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { limitWait, type SaveContext } from '../../common/graphql/limitWait';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import type { EditFields } from '../../helpers/eventForm/EditFields';
import type { EventUpdate, UpdateEventData } from '../../hooks/events/buildEventUpdate';
import { type EventMove, followFromNow } from '../../hooks/events/eventMoves';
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
  /** What was asked for, and what of it was sent. */
  save: EventSave;
  update: EventUpdate;
  /** The server has not refused it, so it may have carried it out. */
  isUnanswered: boolean;
  /** Leads to where the event has gone since then. */
  follow: EventMove;
}

/** What is known of a change until it has been saved. */
export interface Saving {
  /** Leads from the address that the form knows to where saves, also those of other forms, have moved the event. */
  follow: EventMove;
  running?: Promise<UpdateResult>;
  failed?: FailedUpdate;
}

export const startSaving = (): Saving => ({ follow: followFromNow() });

/**
 * The latest save of each event or series, whoever made it: until it has ended, nobody knows where the event will be.
 * Resolves with an attempt that failed.
 */
const latestSaves = new Map<UID, Promise<FailedUpdate | undefined>>();

/** Takes note of what the server has done of a failed attempt. Tells whether that is all that a save asks for. */
async function reviewFailure(
  client: ApolloClient,
  failed: FailedUpdate,
  { event, updatedFields }: EventSave,
  context: SaveContext,
): Promise<boolean> {
  const update = { ...failed.update, uri: failed.follow(failed.update.uri) };
  const address = await findMovedEvent(client, update, context);
  if (!address) return false;
  const { uri, recurrenceRange, organizerEmail } = update;
  const isDone = failed.isUnanswered && isEqual(event, failed.save.event);
  // Of a half-done attempt only the address is known for certain.
  const done = isDone ? { ...update, updatedFields } : { uri, recurrenceRange, organizerEmail };
  storeEventUpdate(client.cache, done, { address });
  return isDone;
}

/** Resolves when it is known, as far as the server can be asked, where saves have moved an event. */
export async function settleSave(client: ApolloClient, uid: UID): Promise<void> {
  const lost = await latestSaves.get(uid);
  if (lost) await limitWait((context) => reviewFailure(client, lost, lost.save, context)).catch(() => {});
}

/** What is to be sent for a save, now that the event may have moved. */
function prepareUpdate(event: EventUpdate, { follow, failed }: Saving): EventUpdate {
  const { newCalendar, recurrenceRange } = event;
  const uri = follow(event.uri);
  const newUID = failed?.update.newUID ?? randomUuid();
  // What has split off holds nothing but the following ones.
  const isSplit = uri.uid === newUID && recurrenceRange === RecurrenceRange.FOLLOWING;
  return {
    ...event,
    uri,
    newUID,
    // It has been moved already, or the user wants it back where it still is.
    newCalendar: newCalendar === uri.calendar ? undefined : newCalendar,
    recurrenceRange: isSplit ? RecurrenceRange.ALL : recurrenceRange,
  };
}

/**
 * Sends an event's changes, one save at a time: whoever asks meanwhile gets the running one, and another form that has
 * the event open waits for its end. A save that is repeated goes on from what the server has done of the first attempt.
 * Who saves several events puts a new record into `givenSaving` before each.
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
  const ownSaving = useRef(startSaving());
  const currentSaving = givenSaving ?? ownSaving;

  const send = useCallback(
    (save: EventSave, saving: Saving): Promise<UpdateResult> => {
      const { event, updatedFields, refetchAnyway } = save;
      const previous = latestSaves.get(event.uri.uid) ?? Promise.resolve(undefined);
      let attempt: FailedUpdate | undefined;
      const result = previous.then((lost) =>
        limitWait(async (context) => {
          if (lost && lost !== saving.failed) await reviewFailure(client, lost, lost.save, context);
          if (saving.failed && (await reviewFailure(client, saving.failed, save, context))) {
            reloadEvents();
            return undefined;
          }
          const update = prepareUpdate(event, saving);
          attempt = { save, update, isUnanswered: true, follow: followFromNow() };
          saving.failed = attempt;
          try {
            const answer = await sendUpdate({
              ...update,
              updatedFields,
              refetchAnyway,
              options: { context },
            });
            saving.failed = undefined;
            return answer;
          } catch (error) {
            attempt.isUnanswered = getGraphQLErrors(error).length === 0;
            throw error;
          }
        }),
      );
      latestSaves.set(
        event.uri.uid,
        result.then(
          () => undefined,
          () => attempt ?? previous,
        ),
      );
      return result;
    },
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

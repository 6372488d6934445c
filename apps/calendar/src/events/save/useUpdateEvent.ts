import { type RefObject, useCallback } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import type { OpenedEvent, UpdateResult } from '../../hooks/events/EventSaves';
import { useUpdateEventRequest } from '../../hooks/events/useUpdateEventRequest';
import { usePopup } from '../../hooks/popup/usePopup';
import { useIsMounted } from '../../utils/useIsMounted';
import { useLatest } from '../../utils/useLatest';

/** Rejects when the save fails, after the failure has been reported. */
export type HandleUpdateEvent = (save: { event: EventUpdate }) => Promise<UpdateResult>;

export interface UpdateEventEvents {
  /** A request leaves: what changes from now on is not in it. */
  onStart?: () => void;
  /** Gets nothing when there was nothing to send. */
  onSuccess?: (result: UpdateResult, event: EventUpdate) => void;
  onError?: (error: Error, retry: () => void) => void;
}

/**
 * Sends an event's changes and tells how that goes. Whoever asks while a save runs gets that one. Who saves several
 * events puts each into `openedEvent` before.
 */
export function useUpdateEvent(
  events: UpdateEventEvents,
  openedEvent: RefObject<OpenedEvent>,
): HandleUpdateEvent {
  const sendUpdate = useUpdateEventRequest();
  const { hidePopup } = usePopup();
  const latest = useLatest({ ...events, hidePopup });
  const isMounted = useIsMounted();

  return useCallback(
    ({ event }) => {
      const opened = openedEvent.current;
      const getUid = () => opened.getAddress().uid;
      const attempt = async () => {
        // What an earlier attempt has to say, and its way to try again, hold no longer.
        messageManager.hide(getUid);
        latest.current.onStart?.();
        let result: UpdateResult;
        try {
          result = await sendUpdate(event, opened);
        } catch (error) {
          messageManager.tellFailure(getUid, () =>
            latest.current.onError?.(error as Error, () => void update().catch(() => {})),
          );
          throw error;
        } finally {
          opened.running = undefined;
        }
        // The popup that began it doesn't hear of a repetition. That of another page or event is none of its business.
        if (isMounted.current && opened === openedEvent.current) latest.current.hidePopup();
        latest.current.onSuccess?.(result, event);
        return result;
      };
      const update = () => {
        opened.running ??= attempt();
        return opened.running;
      };
      return update();
    },
    [sendUpdate, latest, isMounted, openedEvent],
  );
}

import { type RefObject, useCallback } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import type { OpenedEvent, UpdateResult } from '../../hooks/events/EventSaves';
import { useUpdateEventRequest } from '../../hooks/events/useUpdateEventRequest';
import { usePopup } from '../../hooks/popup/usePopup';
import { useIsMounted } from '../../utils/useIsMounted';
import { useLatest } from '../../utils/useLatest';

/** Rejects if the save fails, after the error has been reported. */
export type HandleUpdateEvent = (save: { event: EventUpdate }) => Promise<UpdateResult>;

export interface UpdateEventCallbacks {
  /** Called when a save starts. It doesn't include later changes. */
  onStart?: () => void;
  /** `result` is undefined if there was nothing to send. */
  onSuccess?: (result: UpdateResult, event: EventUpdate) => void;
  onError?: (error: Error, retry: () => void) => void;
}

/**
 * Returns a function that sends an event's changes and calls the callbacks. While a save of the event is running, it
 * returns that save's promise. To save several events, set `openedEvent` before each call.
 */
export function useUpdateEvent(
  events: UpdateEventCallbacks,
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
        // The error message of an earlier attempt and its retry button are obsolete.
        messageManager.hide(getUid);
        latest.current.onStart?.();
        let result: UpdateResult;
        try {
          result = await sendUpdate(event, opened);
        } catch (error) {
          messageManager.showForEvent(getUid, () =>
            latest.current.onError?.(error as Error, () => void update().catch(() => {})),
          );
          throw error;
        } finally {
          opened.running = undefined;
        }
        // Close the popup that started the save, which isn't notified of a retry. Keep those of other pages and events.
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

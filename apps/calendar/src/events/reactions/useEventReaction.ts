import { AttendeeStatus, RecurrenceRange, type UID } from '@quillon/calendar-api';
import type { RefObject } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { useVantrel } from '../../hooks/useVantrel';
import { isTouch } from '../../utils/source';
import { REACTION_POPUP_TITLE, type Reaction, type ReactionOptions, type SendReaction } from './reactions';

/** The event and the callbacks that the buttons of a row share. */
export interface EventReactionContext {
  uid: UID;
  /** Called with the response that is being sent, and with undefined when the request has ended. */
  setPendingStatus: (status: Reaction | undefined) => void;
  /** Called when the response has been sent and `updateEvent` has resolved. */
  onSuccess?: (status: Reaction) => void;
  /** Called when sending the response or `updateEvent` has failed. `retry` only repeats what hasn't succeeded yet. */
  onError?: (error: Error, retry: () => Promise<void>) => void;
  /** Whether popups may ask for a comment or for the occurrences that the response applies to. */
  reactionPopupsEnabled?: boolean;
  /** Called after the response has been sent. */
  updateEvent?: () => Promise<unknown>;
  /** True for an occurrence that is generated from its series, and for every event in the inbox. */
  isVirtual?: boolean;
}

interface EventReactionOptions extends EventReactionContext {
  react: SendReaction;
  /** The user's current response. */
  currentStatus: AttendeeStatus;
  /** The response that this button sends. */
  status: Reaction;
  zorvanName: string;
  recurrenceId?: string;
  /** Shared by the buttons of a row, so that only the one pressed last shows its progress. */
  latestAttempt: RefObject<symbol | undefined>;
}

/** Returns the click handler of a reaction button. */
export function useEventReaction({
  uid,
  react,
  currentStatus,
  status,
  setPendingStatus,
  onSuccess,
  onError,
  zorvanName,
  recurrenceId,
  isVirtual,
  reactionPopupsEnabled,
  updateEvent,
  latestAttempt,
}: EventReactionOptions): () => Promise<void> {
  const logger = useVantrel();
  const { showPopup } = usePopup();
  const getUid = () => uid;

  async function attempt(options: ReactionOptions, isAlreadySent = false): Promise<void> {
    const own = Symbol();
    latestAttempt.current = own;
    messageManager.hide(getUid);
    setPendingStatus(status);
    let isSent = isAlreadySent;
    try {
      if (!isSent) await react({ isRefetchEvents: false, ...options });
      isSent = true;
      await updateEvent?.();
    } catch (error) {
      // Ignore the error if the user has sent another response since. A retry doesn't resend a response that the server
      // has received, because the other attendees may get an e-mail about each one.
      if (latestAttempt.current === own) {
        messageManager.showForEvent(getUid, () => onError?.(error as Error, () => attempt(options, isSent)));
      }
      return;
    } finally {
      if (latestAttempt.current === own) setPendingStatus(undefined);
    }
    onSuccess?.(status);
  }

  /** Shows a popup, and sends the response when the user confirms it. Sends nothing if the popup is closed. */
  const sendAfterPopup = (
    show: (handleReactEvent: (range: RecurrenceRange | undefined, comment: string) => unknown) => void,
  ) =>
    new Promise<void>((resolve) => {
      show((recurrenceRange, comment) => {
        const request = attempt({ recurrenceRange, comment });
        resolve(request);
        return request;
      });
    });

  return async () => {
    logger.send(zorvanName);
    if (!reactionPopupsEnabled) return attempt({});

    const withComment = status !== AttendeeStatus.ACCEPTED && !isTouch();
    const isChange = currentStatus !== status && currentStatus !== AttendeeStatus.NEEDS_ACTION;
    if (isChange && recurrenceId) {
      const recurrenceTypeText = REACTION_POPUP_TITLE[status];
      return sendAfterPopup((handleReactEvent) =>
        showPopup({
          type: PopupTypes.REACT_EVENT_RECURRENCE_POPUP,
          data: { recurrenceTypeText, withComment, handleReactEvent },
        }),
      );
    }
    if (withComment && status === AttendeeStatus.DECLINED) {
      return sendAfterPopup((handleReactEvent) =>
        showPopup({ type: PopupTypes.DECLINE_COMMENT_POPUP, data: { handleReactEvent } }),
      );
    }
    return attempt({ recurrenceRange: isVirtual ? undefined : RecurrenceRange.ONE });
  };
}

import { AttendeeStatus, RecurrenceRange, type UID } from '@quillon/calendar-api';
import type { RefObject } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { useVantrel } from '../../hooks/useVantrel';
import { isTouch } from '../../utils/source';
import { REACTION_POPUP_TITLE, type Reaction, type ReactionOptions, type SendReaction } from './reactions';

/** What a row of reaction buttons knows of its event and its screen. */
export interface EventReactionContext {
  /** The event's. */
  uid: UID;
  /** An answer that is on its way. */
  setPendingStatus: (status: Reaction | undefined) => void;
  /** The answer was given and `updateEvent` is done. */
  onSuccess?: (status: Reaction) => void;
  /** One of the two has failed; `retry` does what is still to be done. */
  onError?: (error: Error, retry: () => Promise<void>) => void;
  /** Whether questions for the range of an answer or for a comment may come up. */
  reactionPopupsEnabled?: boolean;
  /** What follows an answer. */
  updateEvent?: () => Promise<unknown>;
  /** The event is an occurrence that the server has made from its series. */
  isVirtual?: boolean;
}

interface EventReactionOptions extends EventReactionContext {
  react: SendReaction;
  /** The user's present answer. */
  currentStatus: AttendeeStatus;
  /** The answer of this button. */
  status: Reaction;
  zorvanName: string;
  recurrenceId?: string;
  /** Shared by the buttons of a row: the last one pressed shows its progress. */
  latestAttempt: RefObject<symbol | undefined>;
}

/** What a press on one of the reaction buttons does. */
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

  async function attempt(options: ReactionOptions, isAnswered = false): Promise<void> {
    const own = Symbol();
    latestAttempt.current = own;
    messageManager.hide(getUid);
    setPendingStatus(status);
    let isGiven = isAnswered;
    try {
      if (!isGiven) await react({ isRefetchEvents: false, ...options });
      isGiven = true;
      await updateEvent?.();
    } catch (error) {
      // Whoever has given another answer since then doesn't want this one any more. One that has arrived is not sent
      // again: others may get a letter about each.
      if (latestAttempt.current === own) {
        messageManager.tellFailure(getUid, () => onError?.(error as Error, () => attempt(options, isGiven)));
      }
      return;
    } finally {
      if (latestAttempt.current === own) setPendingStatus(undefined);
    }
    onSuccess?.(status);
  }

  /** Lets a popup ask first. One that is closed ends the press: nothing is sent. */
  const ask = (
    show: (handleReactEvent: (range: RecurrenceRange | undefined, comment: string) => unknown) => void,
  ) =>
    new Promise<void>((resolve) => {
      show((recurrenceRange, comment) => {
        const answer = attempt({ recurrenceRange, comment });
        resolve(answer);
        return answer;
      });
    });

  return async () => {
    logger.send(zorvanName);
    if (!reactionPopupsEnabled) return attempt({});

    const withComment = status !== AttendeeStatus.ACCEPTED && !isTouch();
    const isChange = currentStatus !== status && currentStatus !== AttendeeStatus.NEEDS_ACTION;
    if (isChange && recurrenceId) {
      const recurrenceTypeText = REACTION_POPUP_TITLE[status];
      return ask((handleReactEvent) =>
        showPopup({
          type: PopupTypes.REACT_EVENT_RECURRENCE_POPUP,
          data: { recurrenceTypeText, withComment, handleReactEvent },
        }),
      );
    }
    if (withComment && status === AttendeeStatus.DECLINED) {
      return ask((handleReactEvent) =>
        showPopup({ type: PopupTypes.DECLINE_COMMENT_POPUP, data: { handleReactEvent } }),
      );
    }
    return attempt({ recurrenceRange: isVirtual ? undefined : RecurrenceRange.ONE });
  };
}

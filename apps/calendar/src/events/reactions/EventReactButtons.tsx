/*
 * Connects `EventReactions` to one of two ways of sending a response. With `useOldAccept`, a press
 * only dispatches `acceptEventStart`, and the pending response comes from the props. Otherwise
 * `useReactEvent` sends the request, local state holds the pending response, and the form store is
 * told the new status afterwards.
 */
import { AttendeeStatus, oldDateTimeDecoder, type UID } from '@quillon/calendar-api';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { messageManager } from '../../components/toasts/MessageManager';
import { type EventStatusAction, editActionCreators } from '../../formStore/edit/actions';
import type { ReactionText } from '../../formStore/edit/types';
import { mapToAttendeeActionStatus } from '../../helpers/attendeeStatus';
import { editErrorText } from '../../hooks/events/eventErrorTexts';
import { usePopup } from '../../hooks/popup/usePopup';
import { isTouch } from '../../utils/source';
import { EventReactions, type EventReactionsProps } from './EventReactions';
import type { Reaction, SendReaction } from './reactions';
import { useReactEvent } from './useReactEvent';

interface EventReactButtonsProps
  extends Omit<
    EventReactionsProps,
    'accept' | 'decline' | 'maybe' | 'setPendingStatus' | 'reactionPopupsEnabled'
  > {
  calendarUid: UID;
  /** Whether the form store sends the response. `pendingStatus` is then the response that it is sending. */
  useOldAccept?: boolean;
  /** Whether popups may ask for a comment or for the occurrences that the response applies to. */
  isReactPopups?: boolean;
}

const statusActions: Record<Reaction, EventStatusAction> = {
  [AttendeeStatus.ACCEPTED]: 'accept',
  [AttendeeStatus.DECLINED]: 'decline',
  [AttendeeStatus.TENTATIVE]: 'tentate',
};

/**
 * The default error handler. Outside the touch client it offers a retry in a toast. It rethrows on
 * every platform, so the caller of `onError` sees the error too.
 */
const showError = (error: Error, retry: () => Promise<void>) => {
  if (!isTouch()) messageManager.show({ error: editErrorText.message(error), onClick: retry });
  throw error;
};

/** Reaction buttons for screens outside the event's form. */
export function EventReactButtons({
  uid,
  calendarUid,
  recurrenceId,
  useOldAccept = true,
  pendingStatus,
  isReactPopups,
  ...props
}: EventReactButtonsProps) {
  const dispatch = useDispatch();
  const { hidePopup } = usePopup();
  const [ownPendingStatus, setOwnPendingStatus] = useState<Reaction>();
  // With popups enabled, a compact id such as 20201122T080000Z becomes 2020-11-22T08:00:00.000Z.
  // Without them, or when there is no id, the value is passed on unchanged.
  const occurrence = isReactPopups && recurrenceId ? oldDateTimeDecoder(recurrenceId) : recurrenceId;
  const { accept, decline, maybe } = useReactEvent({ uid, calendarUid, recurrenceId: occurrence, hidePopup });

  const createSendReaction =
    (status: Reaction, react: SendReaction): SendReaction =>
    async (options) => {
      // Dispatching doesn't wait for the response to be sent, so the returned promise resolves at
      // once and can't tell when the request ends.
      if (useOldAccept) {
        dispatch(editActionCreators.acceptEventStart(mapToAttendeeActionStatus(status) as ReactionText));
        return;
      }
      // A failed request rejects here, so the store's status changes only after the response has
      // been sent.
      await react(options);
      const { recurrenceRange } = options ?? {};
      dispatch(editActionCreators.setStatus({ action: statusActions[status], recurrenceRange }));
    };

  // The order of the props matters. A caller may replace `onSuccess` and `onError`, which come
  // before the spread, but not the props after it.
  return (
    <EventReactions
      onSuccess={() => dispatch(editActionCreators.updateSuccess())}
      onError={showError}
      {...props}
      uid={uid}
      recurrenceId={occurrence}
      accept={createSendReaction(AttendeeStatus.ACCEPTED, accept)}
      decline={createSendReaction(AttendeeStatus.DECLINED, decline)}
      maybe={createSendReaction(AttendeeStatus.TENTATIVE, maybe)}
      reactionPopupsEnabled={isReactPopups}
      pendingStatus={useOldAccept ? pendingStatus : ownPendingStatus}
      setPendingStatus={useOldAccept ? () => {} : setOwnPendingStatus}
    />
  );
}

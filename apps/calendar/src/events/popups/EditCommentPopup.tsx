/*
 * Connects the shared `CommentPopup` to saving a changed event. Cancelling and a successful save
 * both end by hiding the popup.
 */
import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { CommentPopup } from './CommentPopup';
import { withComment } from './withComment';

/** Asks for the reason for changing an event before its attendees are notified. */
export function EditCommentPopup({
  event,
  handleUpdateEvent,
  handleCloseClick,
}: PopupData[PopupTypes.EDIT_COMMENT_POPUP]) {
  const { hidePopup } = usePopup();
  return (
    <CommentPopup
      commentTypeText="Изменение события"
      commentPlaceholder="Причина изменения события"
      commentAcceptButtonText="Изменить"
      onCloseClick={() => {
        // Lets the opener react to the cancellation, if it asked to, before the popup is hidden.
        handleCloseClick?.();
        hidePopup();
      }}
      handleSubmit={async (comment) => {
        await handleUpdateEvent({ event: withComment(event, comment) });
        // Reached just when the update succeeds. If it rejects, the popup stays open with the
        // typed comment, and `CommentPopup` catches the error and accepts another attempt.
        hidePopup();
      }}
    />
  );
}

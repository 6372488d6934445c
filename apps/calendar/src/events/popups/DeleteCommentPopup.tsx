/*
 * Connects the shared `CommentPopup` to the deletion of an event. Cancelling just hides the popup,
 * while confirming passes on a copy of the event.
 */
import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { CommentPopup } from './CommentPopup';

/** Asks for the reason for deleting an event before its attendees are notified. */
export function DeleteCommentPopup({ event, handleDeleteEvent }: PopupData[PopupTypes.DELETE_COMMENT_POPUP]) {
  const { hidePopup } = usePopup();
  // The comment is added after the spread, so it replaces one already in `event`. Returning the
  // handler's result lets `CommentPopup` ignore further taps while a returned promise is pending.
  return (
    <CommentPopup
      commentTypeText="Удаление события"
      commentPlaceholder="Причина удаления"
      commentAcceptButtonText="Удалить"
      onCloseClick={hidePopup}
      handleSubmit={(comment) => handleDeleteEvent({ ...event, comment })}
    />
  );
}

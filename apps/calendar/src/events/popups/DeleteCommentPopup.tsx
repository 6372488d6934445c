import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { CommentPopup } from './CommentPopup';

/** Asks why an event is deleted, before its attendees hear of it. */
export function DeleteCommentPopup({ event, handleDeleteEvent }: PopupData[PopupTypes.DELETE_COMMENT_POPUP]) {
  const { hidePopup } = usePopup();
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

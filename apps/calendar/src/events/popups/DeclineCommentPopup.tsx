import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { CommentPopup } from './CommentPopup';

/** Asks for the reason for declining an invitation. Closed by `handleReactEvent` when the request has ended. */
export function DeclineCommentPopup({ handleReactEvent }: PopupData[PopupTypes.DECLINE_COMMENT_POPUP]) {
  const { hidePopup } = usePopup();
  return (
    <CommentPopup
      commentTypeText="Отказ от события"
      commentPlaceholder="Причина отказа"
      commentAcceptButtonText="Отказаться"
      onCloseClick={hidePopup}
      handleSubmit={(comment) => handleReactEvent(undefined, comment)}
    />
  );
}

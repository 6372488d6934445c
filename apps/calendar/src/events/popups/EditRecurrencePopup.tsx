/*
 * Wraps `RecurrencePopup` for saving a changed event. On confirmation, `withComment` puts the
 * comment inside the event, the chosen range goes beside it, and `handleUpdateEvent` gets the
 * result.
 */
import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { RecurrencePopup } from './RecurrencePopup';
import { withComment } from './withComment';

/** Asks which occurrences of a series a change applies to. */
export function EditRecurrencePopup({
  event,
  hideComment,
  hideRange,
  handleUpdateEvent,
  handleCloseClick,
}: PopupData[PopupTypes.EDIT_RECURRENCE_POPUP]) {
  const { hidePopup } = usePopup();
  return (
    <RecurrencePopup
      recurrenceTypeText="Изменение повторяющегося события"
      recurrencePlaceholder="Причина изменения события"
      recurrenceAcceptButtonText="Изменить"
      hideComment={hideComment}
      hideRange={hideRange}
      onCloseClick={() => {
        handleCloseClick?.();
        hidePopup();
      }}
      handleSubmit={async (recurrenceRange, comment) => {
        // A rejected save skips `hidePopup`, so the popup stays open and the user can confirm
        // again.
        await handleUpdateEvent({ event: { ...withComment(event, comment), recurrenceRange } });
        hidePopup();
      }}
    />
  );
}

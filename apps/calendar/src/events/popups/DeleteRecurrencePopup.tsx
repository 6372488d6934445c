/*
 * Turns the user's choice of range and comment into a request to delete a recurring event.
 * `RecurrencePopup` supplies both values on submit, and they are combined with the event's other
 * fields for `handleDeleteEvent`.
 */
import { RecurrenceRange } from '@quillon/calendar-api';
import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { RecurrencePopup } from './RecurrencePopup';

/** Asks which occurrences of a series to delete. */
export function DeleteRecurrencePopup({
  event: { recurrenceID, ...series },
  hideRange,
  handleDeleteEvent,
  withComment,
}: PopupData[PopupTypes.DELETE_RECURRENCE_POPUP]) {
  const { hidePopup } = usePopup();
  // `recurrenceID` was taken out of `series` above, so it reaches the request just when the
  // condition below adds it. For `RecurrenceRange.ALL` the condition is false, and spreading false
  // adds no key.
  return (
    <RecurrencePopup
      recurrenceTypeText="Удаление повторяющегося события"
      recurrencePlaceholder="Причина удаления"
      recurrenceAcceptButtonText="Удалить"
      hideComment={!withComment}
      hideRange={hideRange}
      onCloseClick={hidePopup}
      handleSubmit={(recurrenceRange, comment) =>
        handleDeleteEvent({
          ...series,
          // Without `recurrenceID`, the whole series is deleted.
          ...(recurrenceRange !== RecurrenceRange.ALL && { recurrenceID }),
          recurrenceRange,
          comment,
        })
      }
    />
  );
}

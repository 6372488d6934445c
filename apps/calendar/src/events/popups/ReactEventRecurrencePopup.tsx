/*
 * Wraps `RecurrencePopup` for a response to an invitation, without the "this and following"
 * choice. The chosen range and the comment go straight to `handleReactEvent`.
 */
import { RecurrenceRange } from '@quillon/calendar-api';
import type { PopupData } from '../../hooks/popup/PopupData';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { RecurrencePopup } from './RecurrencePopup';

/** Asks which occurrences of a series a response applies to. Closes without waiting for the request. */
export function ReactEventRecurrencePopup({
  recurrenceTypeText,
  handleReactEvent,
  withComment,
}: PopupData[PopupTypes.REACT_EVENT_RECURRENCE_POPUP]) {
  const { hidePopup } = usePopup();
  return (
    <RecurrencePopup
      recurrenceTypeText={recurrenceTypeText}
      recurrencePlaceholder="Причина отказа"
      recurrenceAcceptButtonText="Сохранить"
      hideComment={!withComment}
      hideRange={RecurrenceRange.FOLLOWING}
      onCloseClick={hidePopup}
      handleSubmit={(recurrenceRange, comment) => {
        // The request starts before the popup is hidden, and its promise is returned so that the
        // caller can still follow it.
        const request = handleReactEvent(recurrenceRange, comment);
        hidePopup();
        return request;
      }}
    />
  );
}

/*
 * Deletes an event at once or opens one of two popups, which receive `handleDeleteEvent` along
 * with the event. An occurrence of a series always leads to a popup, as the range has to be
 * chosen.
 */
import { type DeleteEventInput, RecurrenceRange, type Time } from '@quillon/calendar-api';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { isTouch } from '../../utils/source';

interface DeletePopupOptions {
  recurrenceID?: Time | null;
  isOrganizer: boolean;
  /** Without the organizer. */
  attendeesCount: number;
  handleDeleteEvent: (event: DeleteEventInput) => Promise<unknown>;
}

/** Returns a function that deletes an event. If needed, it first asks which occurrences to delete and for a comment. */
export function useDeletePopup({
  recurrenceID = null,
  isOrganizer,
  attendeesCount,
  handleDeleteEvent,
}: DeletePopupOptions) {
  const { showPopup } = usePopup();

  return (event: DeleteEventInput): void => {
    if (recurrenceID) {
      // Guests can't pick FOLLOWING. They may comment even without other attendees, but on touch
      // devices nobody is asked for a comment.
      showPopup({
        type: PopupTypes.DELETE_RECURRENCE_POPUP,
        data: {
          event: { ...event, recurrenceID },
          handleDeleteEvent,
          hideRange: isOrganizer ? undefined : RecurrenceRange.FOLLOWING,
          withComment: !isTouch() && (attendeesCount > 0 || !isOrganizer),
        },
      });
    } else if (!isTouch() && attendeesCount > 0) {
      showPopup({ type: PopupTypes.DELETE_COMMENT_POPUP, data: { event, handleDeleteEvent } });
    } else {
      // Reached for single events without attendees, and for all single events on touch devices.
      handleDeleteEvent(event);
    }
  };
}

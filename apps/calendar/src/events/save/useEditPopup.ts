import { RecurrenceRange } from '@quillon/calendar-api';
import {
  isAttedeesUpdated,
  isKeyFieldUpdated,
  isRecurrenceUpdated,
} from '../../helpers/eventForm/EditFields';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { isTouch } from '../../utils/source';
import { fitToRange } from './fitToRange';
import type { HandleUpdateEvent } from './useUpdateEvent';

export interface EditedEvent {
  event: EventUpdate;
  /** Whether the user can change the event itself, and not only invite others. */
  isOrganizer: boolean;
  /** Without the organizer. */
  attendeesCount: number;
  /** Whether the recurrence rule is unchanged, or was only adapted to the event's new start. */
  isRecurrenceKept: boolean;
}

interface PopupHandlers {
  handleUpdateEvent: HandleUpdateEvent;
  /** Called when the user closes the popup. */
  handleCloseClick?: () => void;
}

/** Returns the popup to show before an event's changes are saved, or null if they can be saved immediately. */
function getPopup(
  { event, isOrganizer, attendeesCount, isRecurrenceKept }: EditedEvent,
  popupHandlers: PopupHandlers,
): PopupPayload | null {
  const { updatedFields } = event;
  if (!updatedFields) return null;
  const data = { event, ...popupHandlers };
  const isOccurrence = Boolean(event.uri.recurrenceID);
  const isKeyField = isKeyFieldUpdated(updatedFields);
  const areAttendeesUpdated = isAttedeesUpdated(updatedFields);
  const hideComment = isTouch() || attendeesCount === 0;

  if (isOccurrence && isRecurrenceUpdated(updatedFields) && !isRecurrenceKept) {
    const hideRange = RecurrenceRange.ONE;
    return { type: PopupTypes.EDIT_RECURRENCE_POPUP, data: { ...data, hideRange, hideComment } };
  }
  if (areAttendeesUpdated && !isOrganizer) return null;
  if (isOccurrence && (isKeyField || areAttendeesUpdated)) {
    return {
      type: PopupTypes.EDIT_RECURRENCE_POPUP,
      data: { ...data, hideComment: hideComment || !isKeyField },
    };
  }
  return isKeyField && !hideComment ? { type: PopupTypes.EDIT_COMMENT_POPUP, data } : null;
}

/** Returns a function that saves an event's changes. If needed, it first asks which occurrences to change and why. */
export function useEditPopup(handleUpdateEvent: HandleUpdateEvent, handleCloseClick?: () => void) {
  const { showPopup } = usePopup();
  return (edited: EditedEvent): void => {
    const updateSelectedRange: HandleUpdateEvent = ({ event }) =>
      handleUpdateEvent({ event: fitToRange(event) });
    const popup = getPopup(edited, { handleUpdateEvent: updateSelectedRange, handleCloseClick });
    if (popup) showPopup(popup);
    // `handleUpdateEvent` has already reported the error.
    else handleUpdateEvent(edited).catch(() => {});
  };
}

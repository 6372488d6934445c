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
  /** The user may change the event itself, not only who else is invited. */
  isOrganizer: boolean;
  /** Without the organizer. */
  attendeesCount: number;
  /** The repetition differs only because it has followed the event's start. */
  isRecurrenceKept: boolean;
}

interface Answers {
  handleUpdateEvent: HandleUpdateEvent;
  /** Called when the user closes the popup. */
  handleCloseClick?: () => void;
}

/** What has to be asked before an event's changes are saved; null when they can be saved at once. */
function getQuestion(
  { event, isOrganizer, attendeesCount, isRecurrenceKept }: EditedEvent,
  answers: Answers,
): PopupPayload | null {
  const { updatedFields } = event;
  if (!updatedFields) return null;
  const data = { event, ...answers };
  const isOccurrence = Boolean(event.uri.recurrenceID);
  const isKeyField = isKeyFieldUpdated(updatedFields);
  const isAttendees = isAttedeesUpdated(updatedFields);
  const hideComment = isTouch() || attendeesCount === 0;

  if (isOccurrence && isRecurrenceUpdated(updatedFields) && !isRecurrenceKept) {
    const hideRange = RecurrenceRange.ONE;
    return { type: PopupTypes.EDIT_RECURRENCE_POPUP, data: { ...data, hideRange, hideComment } };
  }
  if (isAttendees && !isOrganizer) return null;
  if (isOccurrence && (isKeyField || isAttendees)) {
    return {
      type: PopupTypes.EDIT_RECURRENCE_POPUP,
      data: { ...data, hideComment: hideComment || !isKeyField },
    };
  }
  return isKeyField && !hideComment ? { type: PopupTypes.EDIT_COMMENT_POPUP, data } : null;
}

/** Saves an event's changes: at once, or by way of a popup that asks for what or why they are made. */
export function useEditPopup(handleUpdateEvent: HandleUpdateEvent, handleCloseClick?: () => void) {
  const { showPopup } = usePopup();
  return (edited: EditedEvent): void => {
    const updateAsAnswered: HandleUpdateEvent = ({ event }) =>
      handleUpdateEvent({ event: fitToRange(event) });
    const question = getQuestion(edited, { handleUpdateEvent: updateAsAnswered, handleCloseClick });
    if (question) showPopup(question);
    // Who began the save has been told of its failure.
    else handleUpdateEvent(edited).catch(() => {});
  };
}

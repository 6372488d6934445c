/*
 * Deletes the open event. The returned function describes the deletion, `useDeletePopup` asks the
 * user where needed, and `handleDeleteEvent` sends the request and deals with its result. The
 * event's address is read from `useOpenedEvent` when it is needed, not taken from the props, since
 * it may have changed since the form was opened.
 */
import { Access, type DeleteEventInput, RecurrenceRange } from '@quillon/calendar-api';
import { messageManager } from '../../components/toasts/MessageManager';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useOpenedEvent } from '../../hooks/events/EventSaves';
import { editErrorText } from '../../hooks/events/eventErrorTexts';
import { useDeleteEvent } from '../../hooks/events/useDeleteEvent';
import { usePopup } from '../../hooks/popup/usePopup';
import { useIsMounted } from '../../utils/useIsMounted';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useDeletePopup } from '../save/useDeletePopup';

/** Returns a function that deletes the open event, after asking the user if needed. Shows a message on failure. */
export function useDeleteEventWithPopup(event: FormEvent, onSuccess?: () => void) {
  const { uid, calendar, recurrenceID, isOrganizer, access, attendeesCount } = event;
  const { hidePopup } = usePopup();
  const isMounted = useIsMounted();
  const deleteEvent = useDeleteEvent();
  const opened = useOpenedEvent(event);
  // A function rather than a value, so that messages are matched with the uid the event has at
  // that moment.
  const getUid = () => opened.current.getAddress().uid;
  // The settled address is spread after `input` and so replaces the uid and calendar known when
  // the user clicked. The occurrence is sent only if `input` has one: for an input whose
  // `recurrenceID` is null, the field stays null.
  const deleteOpened = async (input: DeleteEventInput) => {
    const { recurrenceID: occurrence, ...address } = await opened.current.getSettledAddress();
    // Omit the occurrence when deleting the whole series, because it may no longer exist.
    await deleteEvent(
      { ...input, ...address, ...(input.recurrenceID && { recurrenceID: occurrence }) },
      true,
    );
  };
  const handleDeleteEvent = useOneAtATime(async (input: DeleteEventInput) => {
    // Removes the message of an earlier failed attempt before trying again.
    messageManager.hide(getUid);
    // Turns a failure into `false` instead of an exception, so the steps after it run in both
    // cases.
    const isDeleted = await deleteOpened(input).then(
      () => true,
      (error: Error) => {
        messageManager.showForEvent(getUid, () =>
          messageManager.show({
            error: editErrorText.message(error),
            // Repeats the deletion with the same input, but the address is resolved again.
            onClick: () => handleDeleteEvent(input),
          }),
        );
        return false;
      },
    );
    // If the form was closed during the request, the popup and `onSuccess` are left alone. A
    // failure message has already been shown by then.
    if (!isMounted.current) return;
    // Closes the popup after a failure as well, where the message takes over.
    hidePopup();
    if (isDeleted) onSuccess?.();
  });
  // One attendee is subtracted from the count, so an event with 3 attendees passes 2. Full access
  // is treated like being the organizer.
  const deleteOrShowPopup = useDeletePopup({
    recurrenceID,
    isOrganizer: isOrganizer || access === Access.FULL,
    attendeesCount: attendeesCount - 1,
    handleDeleteEvent,
  });
  // Starts from the narrowest choice: a single occurrence for a recurring event, and no range for
  // any other.
  return () =>
    deleteOrShowPopup({
      uid,
      recurrenceID,
      recurrenceRange: recurrenceID ? RecurrenceRange.ONE : null,
      calendar: calendar.uid,
    });
}

import { Access, type DeleteEventInput, RecurrenceRange } from '@quillon/calendar-api';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useDeleteEvent } from '../../hooks/events/useDeleteEvent';
import { usePopup } from '../../hooks/popup/usePopup';
import { useIsMounted } from '../../utils/useIsMounted';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useCurrentAddress } from '../save/useCurrentAddress';
import { useDeletePopup } from '../save/useDeletePopup';

/** Deletes the open event, after the questions that it takes. A failure leaves everything as it is. */
export function useDeleteEventWithPopup(event: FormEvent, onSuccess?: () => void) {
  const { uid, calendar, recurrenceID, isOrganizer, access, attendeesCount } = event;
  const { hidePopup } = usePopup();
  const isMounted = useIsMounted();
  const deleteEvent = useDeleteEvent();
  const findAddress = useCurrentAddress({ uid, calendar: calendar.uid, recurrenceID });
  const handleDeleteEvent = useOneAtATime(async (input: DeleteEventInput) => {
    const address = await findAddress();
    const isDeleted = await deleteEvent({ ...input, ...address }, true).then(
      () => true,
      () => false,
    );
    if (!isMounted.current) return;
    hidePopup();
    if (isDeleted) onSuccess?.();
  });
  const deleteOrAsk = useDeletePopup({
    recurrenceID,
    isOrganizer: isOrganizer || access === Access.FULL,
    attendeesCount: attendeesCount - 1,
    handleDeleteEvent,
  });
  return () =>
    deleteOrAsk({
      uid,
      recurrenceID,
      recurrenceRange: recurrenceID ? RecurrenceRange.ONE : null,
      calendar: calendar.uid,
    });
}

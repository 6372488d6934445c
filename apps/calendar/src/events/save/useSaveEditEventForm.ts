import { union } from 'es-toolkit';
import { useRef } from 'react';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { isRecurrenceKept } from '../../helpers/recurrence/followStart';
import { useOpenedEvent } from '../../hooks/events/EventSaves';
import { useLatest } from '../../utils/useLatest';
import { useDeleteRemovedAttaches } from '../attaches/useDeleteRemovedAttaches';
import { useEventFormState } from '../state/EventFormStateProvider';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { useEditPopup } from './useEditPopup';
import { type HandleUpdateEvent, type UpdateEventCallbacks, useUpdateEvent } from './useUpdateEvent';

interface SaveEditEventFormOptions extends Omit<UpdateEventCallbacks, 'onSuccess'> {
  /** Called with the saved state. */
  onSuccess: (saved: EventFormState) => void;
  /** Called when the user closes the popup that is shown before the save. */
  onCancel: () => void;
  isOrganizer: boolean;
}

/** Returns a function that saves the form's current changes of the open event. */
export function useSaveEditEventForm({
  onCancel,
  isOrganizer,
  onStart,
  onSuccess,
  onError,
}: SaveEditEventFormOptions) {
  const form = useLatest(useEventFormState());
  const opened = useOpenedEvent(form.current.initialFormState);
  const sent = useRef(form.current.currentFormState);
  const deleteRemovedAttaches = useDeleteRemovedAttaches();

  /** Retries a failed save. If the form has changed since, the new state is saved, and the user may be asked again. */
  const createRetryHandler = (retry: () => void) => () => {
    const { currentFormState, isValid, isIncomplete, setIsShowErrors } = form.current;
    if (isIncomplete) return;
    if (currentFormState === sent.current) retry();
    else if (isValid) save();
    else setIsShowErrors(true);
  };
  const updateEvent = useUpdateEvent(
    {
      onStart,
      onSuccess: (_result, event) => {
        const { cloudAttaches } = form.current.initialFormState;
        deleteRemovedAttaches(event, cloudAttaches, sent.current.cloudAttaches);
        onSuccess(sent.current);
      },
      onError: (error, retry) => onError?.(error, createRetryHandler(retry)),
    },
    opened,
  );
  const getChangedFields = () => compareForms(form.current.initialFormState, sent.current);
  /** Returns a failed update that the server hasn't rejected, and may therefore have applied. */
  const getUnconfirmedUpdate = () => {
    const { failed } = opened.current;
    return failed?.state === 'refused' ? undefined : failed?.update;
  };
  const handleUpdateEvent: HandleUpdateEvent = ({ event }) => {
    const isSameChoice = event.recurrenceRange === getUnconfirmedUpdate()?.recurrenceRange;
    return updateEvent({ event: isSameChoice ? event : { ...event, updatedFields: getChangedFields() } });
  };
  const saveOrShowPopup = useEditPopup(handleUpdateEvent, onCancel);

  function save({ refetchAnyway }: { refetchAnyway?: boolean } = {}): void {
    const { initialFormState, currentFormState } = form.current;
    sent.current = currentFormState;
    // Fields that were reverted since an unanswered save have to be sent as well.
    const { updatedFields: unconfirmedFields = [], deletedAttendees = [] } = getUnconfirmedUpdate() ?? {};
    const updatedFields = union(getChangedFields(), unconfirmedFields);
    const next = {
      ...currentFormState,
      deletedAttendees: union(currentFormState.deletedAttendees, deletedAttendees),
    };
    saveOrShowPopup({
      event: { ...mapFormStateToUpdateEvent(next, initialFormState, updatedFields), refetchAnyway },
      isOrganizer,
      attendeesCount: Math.max(currentFormState.attendeesCount - 1, 0),
      isRecurrenceKept: isRecurrenceKept(initialFormState, currentFormState),
    });
  }
  return save;
}

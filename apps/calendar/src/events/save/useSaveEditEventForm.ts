import { union } from 'es-toolkit';
import { useRef } from 'react';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { isRecurrenceKept } from '../../helpers/recurrence/followStart';
import { useLatest } from '../../utils/useLatest';
import { useDeleteRemovedAttaches } from '../attaches/useDeleteRemovedAttaches';
import { useEventFormState } from '../state/EventFormStateProvider';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { useEditPopup } from './useEditPopup';
import {
  type EventSave,
  type HandleUpdateEvent,
  type UpdateEventEvents,
  useUpdateEvent,
} from './useUpdateEvent';

interface SaveEditEventFormOptions extends Omit<UpdateEventEvents, 'onSuccess'> {
  /** Gets the state that is saved now. */
  onSuccess: (saved: EventFormState) => void;
  /** Called when the user closes the question that comes before the save. */
  onCancel: () => void;
  isOrganizer: boolean;
}

/** Saves the changes of the open event, as the form holds them when it is asked to. */
export function useSaveEditEventForm({
  onCancel,
  isOrganizer,
  onStart,
  onSuccess,
  onError,
}: SaveEditEventFormOptions) {
  const form = useLatest(useEventFormState());
  const sent = useRef(form.current.currentFormState);
  /** What was sent last, as the user has answered the question for it; none after a success. */
  const lastSave = useRef<EventSave>(null);
  const deleteRemovedAttaches = useDeleteRemovedAttaches();

  /** What was typed since the failure is saved, too; and then the user has to say anew what it is for. */
  const saveAgain = (retry: () => void) => () => {
    const { currentFormState, isValid, isIncomplete, setIsShowErrors } = form.current;
    if (isIncomplete) return;
    if (currentFormState === sent.current) retry();
    else if (isValid) save();
    else setIsShowErrors(true);
  };
  const updateEvent = useUpdateEvent({
    onStart,
    onSuccess: () => {
      const { cloudAttaches } = form.current.initialFormState;
      deleteRemovedAttaches(lastSave.current!.event, cloudAttaches, sent.current.cloudAttaches);
      lastSave.current = null;
      onSuccess(sent.current);
    },
    onError: (error, retry) => onError?.(error, saveAgain(retry)),
  });
  const updateAsChosen: HandleUpdateEvent = (save) => {
    lastSave.current = save;
    return updateEvent(save);
  };
  const saveOrAsk = useEditPopup(updateAsChosen, onCancel);

  function save({ refetchAnyway }: { refetchAnyway?: boolean } = {}): void {
    const { initialFormState, currentFormState } = form.current;
    sent.current = currentFormState;
    // The server may have carried out what has failed here. What was taken back since then is a change, too.
    const { event: failed, updatedFields: failedFields = [] } = lastSave.current ?? {};
    const updatedFields = union(compareForms(initialFormState, currentFormState), failedFields);
    const deletedAttendees = union(currentFormState.deletedAttendees, failed?.deletedAttendees ?? []);
    const next = { ...currentFormState, deletedAttendees };
    saveOrAsk({
      event: mapFormStateToUpdateEvent(next, initialFormState, updatedFields),
      updatedFields,
      refetchAnyway,
      isOrganizer,
      attendeesCount: Math.max(currentFormState.attendeesCount - 1, 0),
      isRecurrenceKept: isRecurrenceKept(initialFormState, currentFormState),
    });
  }
  return save;
}

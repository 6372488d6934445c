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
import { type HandleUpdateEvent, type UpdateEventEvents, useUpdateEvent } from './useUpdateEvent';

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
  const opened = useOpenedEvent(form.current.initialFormState);
  const sent = useRef(form.current.currentFormState);
  const deleteRemovedAttaches = useDeleteRemovedAttaches();

  /** What was typed since the failure is saved, too; and then the user has to say anew what it is for. */
  const saveAgain = (retry: () => void) => () => {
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
      onError: (error, retry) => onError?.(error, saveAgain(retry)),
    },
    opened,
  );
  const getChanges = () => compareForms(form.current.initialFormState, sent.current);
  /** The server may have carried out what it hasn't answered. */
  const getUnanswered = () => {
    const { failed } = opened.current;
    return failed?.state === 'refused' ? undefined : failed?.update;
  };
  const updateAsChosen: HandleUpdateEvent = ({ event }) => {
    const isSameChoice = event.recurrenceRange === getUnanswered()?.recurrenceRange;
    return updateEvent({ event: isSameChoice ? event : { ...event, updatedFields: getChanges() } });
  };
  const saveOrAsk = useEditPopup(updateAsChosen, onCancel);

  function save({ refetchAnyway }: { refetchAnyway?: boolean } = {}): void {
    const { initialFormState, currentFormState } = form.current;
    sent.current = currentFormState;
    // What was taken back since then is a change, too.
    const { updatedFields: unansweredFields = [], deletedAttendees = [] } = getUnanswered() ?? {};
    const updatedFields = union(getChanges(), unansweredFields);
    const next = {
      ...currentFormState,
      deletedAttendees: union(currentFormState.deletedAttendees, deletedAttendees),
    };
    saveOrAsk({
      event: { ...mapFormStateToUpdateEvent(next, initialFormState, updatedFields), refetchAnyway },
      isOrganizer,
      attendeesCount: Math.max(currentFormState.attendeesCount - 1, 0),
      isRecurrenceKept: isRecurrenceKept(initialFormState, currentFormState),
    });
  }
  return save;
}

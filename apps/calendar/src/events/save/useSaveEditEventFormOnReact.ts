import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { useOpenedEvent } from '../../hooks/events/EventSaves';
import { useLatest } from '../../utils/useLatest';
import { useEventFormState } from '../state/EventFormStateProvider';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { type UpdateEventEvents, useUpdateEvent } from './useUpdateEvent';

interface SaveOnReactOptions extends Omit<UpdateEventEvents, 'onSuccess'> {
  /** Gets the state that is saved now. The form may have gone on. */
  onSuccess: (saved: EventFormState) => void;
}

/** Saves the open event after an answer to its invitation: whatever has changed, and without a question. */
export function useSaveEditEventFormOnReact({ onSuccess, ...events }: SaveOnReactOptions) {
  const form = useLatest(useEventFormState());
  const opened = useOpenedEvent(form.current.initialFormState);
  const updateEvent = useUpdateEvent(events, opened);

  return async () => {
    const { initialFormState, currentFormState } = form.current;
    const updatedFields = compareForms(initialFormState, currentFormState);
    const event = mapFormStateToUpdateEvent(currentFormState, initialFormState, updatedFields);
    const result = await updateEvent({ event: { ...event, refetchAnyway: true } });
    onSuccess(currentFormState);
    return result;
  };
}

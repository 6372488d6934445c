import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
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
  const updateEvent = useUpdateEvent(events);

  return async () => {
    const { initialFormState, currentFormState } = form.current;
    const updatedFields = compareForms(initialFormState, currentFormState);
    const event = mapFormStateToUpdateEvent(currentFormState, initialFormState, updatedFields);
    const result = await updateEvent({ event, updatedFields, refetchAnyway: true });
    onSuccess(currentFormState);
    return result;
  };
}

import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { useOpenedEvent } from '../../hooks/events/EventSaves';
import { useLatest } from '../../utils/useLatest';
import { useEventFormState } from '../state/EventFormStateProvider';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { type UpdateEventCallbacks, useUpdateEvent } from './useUpdateEvent';

interface SaveOnReactOptions extends Omit<UpdateEventCallbacks, 'onSuccess'> {
  /** Called with the saved state. The form may have changed since. */
  onSuccess: (saved: EventFormState) => void;
}

/** Returns a function that saves all changes of the open event after a response to its invitation, without a popup. */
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

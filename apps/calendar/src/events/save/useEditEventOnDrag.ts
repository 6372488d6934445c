import { Access, type Event } from '@quillon/calendar-api';
import { compareForms } from '../../helpers/eventForm/compareForms';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { useVantrel } from '../../hooks/useVantrel';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { useEditPopup } from './useEditPopup';
import { type UpdateEventEvents, useUpdateEvent } from './useUpdateEvent';

interface EditEventOnDragOptions extends UpdateEventEvents {
  onCancel: () => void;
}

interface DraggedEvent {
  newEvent: Event;
  /** As it was before. */
  event: Event;
}

/** Saves an event that was moved in the day grid. */
export function useEditEventOnDrag({ onCancel, ...events }: EditEventOnDragOptions) {
  const logger = useVantrel();
  const saveOrAsk = useEditPopup(useUpdateEvent(events), onCancel);

  return ({ newEvent, event }: DraggedEvent): void => {
    const next = getFormStateFromEvent(newEvent);
    const previous = getFormStateFromEvent(event);
    const updatedFields = compareForms(previous, next);
    logger.send('task_moving');
    saveOrAsk({
      event: mapFormStateToUpdateEvent(next, previous, updatedFields),
      updatedFields,
      isOrganizer: newEvent.isOrganizer || newEvent.access === Access.FULL,
      attendeesCount: Math.max(next.attendeesCount - 1, 0),
    });
  };
}

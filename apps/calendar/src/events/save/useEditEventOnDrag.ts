/*
 * Turns a drag into an update of the event. Both versions of the event become form states, and the
 * fields that differ between them go through the same popup decision as a save from the form. The
 * ref to the opened event connects the steps: it is filled on each drag, before the update
 * function reads it.
 */
import { Access, type Event } from '@quillon/calendar-api';
import { useRef } from 'react';
import { compareForms } from '../../helpers/eventForm/compareForms';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { followStart } from '../../helpers/recurrence/followStart';
import { type OpenedEvent, useEventSaves } from '../../hooks/events/EventSaves';
import { useVantrel } from '../../hooks/useVantrel';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';
import { useEditPopup } from './useEditPopup';
import { type UpdateEventCallbacks, useUpdateEvent } from './useUpdateEvent';

interface EditEventOnDragOptions extends UpdateEventCallbacks {
  onCancel: () => void;
}

interface DraggedEvent {
  newEvent: Event;
  /** The event before it was moved. */
  event: Event;
}

/** Saves events that are dragged in the day grid. The next one can be dragged before the last one is saved. */
export function useEditEventOnDrag({ onCancel, ...events }: EditEventOnDragOptions) {
  const logger = useVantrel();
  const saves = useEventSaves();
  const opened = useRef<OpenedEvent>(null!);
  const saveOrShowPopup = useEditPopup(useUpdateEvent(events, opened), onCancel);

  return ({ newEvent, event }: DraggedEvent): void => {
    const previous = getFormStateFromEvent(event);
    const moved = getFormStateFromEvent(newEvent);
    const next = { ...moved, recurrence: followStart(previous, moved.from) };
    const updatedFields = compareForms(previous, next);
    logger.send('task_moving');
    const update = mapFormStateToUpdateEvent(next, previous, updatedFields);
    // Has to come before `saveOrShowPopup`, which may start the save at once. A running save keeps
    // the object it read at its start, so dragging another event neither redirects it nor lets it
    // close that event's popup.
    opened.current = saves.open(update.uri);
    saveOrShowPopup({
      event: update,
      isOrganizer: newEvent.isOrganizer || newEvent.access === Access.FULL,
      attendeesCount: Math.max(next.attendeesCount - 1, 0),
      isRecurrenceKept: true,
    });
  };
}

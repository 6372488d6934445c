import { addHours, addMinutes, startOfHour } from 'date-fns';
import { pick } from 'es-toolkit';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { type EventFormState, getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { FormSource } from '../../helpers/eventForm/FormSource';
import { VIRTUAL_EVENT_UID } from '../../helpers/events/virtualEventUid';
import { useActiveCalendar } from '../../hooks/calendars/useActiveCalendar';
import { stripTypenames } from '../../utils/deepOmit';
import { useEventFormState } from '../state/EventFormStateProvider';

const DURATION = 30;

/** Creates a copy of an event at the next full hour. Its attendees haven't responded yet. */
function makeCopy(event: EventFormState): EventFormState {
  const from = addHours(startOfHour(new Date()), 1);
  return {
    ...getDefaultFormState(),
    ...pick(event, [
      'title',
      'description',
      'location',
      'call',
      'calendar',
      'attendeesCount',
      'cloudAttaches',
    ]),
    uid: VIRTUAL_EVENT_UID,
    recurrenceID: null,
    from,
    to: addMinutes(from, DURATION),
    callStage: event.call ? ECallStages.COMPLETE : ECallStages.DEFAULT,
    attendees: event.attendees.map((attendee) => ({
      ...attendee,
      status: 'needs-action',
      isOrganizer: false,
    })),
  };
}

/** `openAtScreenCenter` turns the open form into the form of a new event with the given event's content. */
export function useCreateNewEvent() {
  const form = useEventFormState();
  const activeCalendar = useActiveCalendar();

  const open = (event: EventFormState) => {
    const reminders = event.reminders ?? stripTypenames(activeCalendar?.reminders);
    const copy = { ...makeCopy(event), reminders };
    form.reset();
    form.setSource(FormSource.createButton);
    form.setMode('create');
    form.setInitialFormState(copy);
    form.setCurrentFormState(copy);
  };
  const openAtScreenCenter = (event: EventFormState) => {
    // Waits until the agenda has closed its own form.
    if (form.source === FormSource.agenda) requestAnimationFrame(() => open(event));
    else open(event);
  };
  return { openAtScreenCenter };
}

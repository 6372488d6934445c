import type { EventInput } from '@quillon/calendar-api';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getUpdateEventAttendee } from '../../helpers/events/attendees';
import { toStoredDates } from '../../helpers/events/fullDay';
import { toSavedRecurrence } from '../../helpers/recurrence/toSavedRecurrence';
import { randomUuid } from '../../utils/randomUuid';

/** Converts the form's state to the input of the create mutation, with a new unique uid. */
export const mapToCreateMutation = (state: EventFormState) =>
  ({
    uid: randomUuid().toUpperCase(),
    title: state.title,
    description: state.description,
    calendar: state.calendar.uid,
    call: state.call || undefined,
    location: state.location,
    ...toStoredDates(state),
    fullDay: state.fullDay,
    attendees: state.attendees.map(getUpdateEventAttendee),
    attaches: state.cloudAttaches,
    reminders: state.reminders,
    recurrence: toSavedRecurrence(state.recurrence) ?? undefined,
  }) satisfies Record<keyof EventInput, unknown>;

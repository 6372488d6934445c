import { isEqual } from 'es-toolkit';
import { isRecurrenceEqual } from '../recurrence/isRecurrenceEqual';
import { EditFields, listUpdatedFields } from './EditFields';
import type { EventFormState } from './EventFormState';
import { needAttendeesUpdated, needLocationUpdate, needRemindersUpdated } from './fieldChanges';

/** The fields in which the next state of a form differs from the previous one. */
export function compareForms(previous: EventFormState, next: EventFormState): EditFields[] {
  return listUpdatedFields({
    [EditFields.FROM]: previous.from.getTime() !== next.from.getTime(),
    [EditFields.TO]: previous.to.getTime() !== next.to.getTime(),
    [EditFields.FULL_DAY]: previous.fullDay !== next.fullDay,
    [EditFields.ATTENDEES]: needAttendeesUpdated(previous.attendees, next.attendees),
    [EditFields.REMINDER]: needRemindersUpdated(previous.reminders, next.reminders),
    // Not a change if the previous state has no calendar, because a new form selects one by itself.
    [EditFields.CALENDAR]: previous.calendar.uid !== '' && previous.calendar.uid !== next.calendar.uid,
    [EditFields.CALL]: previous.call !== next.call,
    [EditFields.RECURRENCE]: !isRecurrenceEqual(previous.recurrence, next.recurrence, previous.from),
    [EditFields.LOCATION]: needLocationUpdate(previous.location, next.location),
    [EditFields.DESCRIPTION]: previous.description !== next.description,
    [EditFields.TITLE]: previous.title !== next.title,
    [EditFields.ATTACHES]: !isEqual(previous.cloudAttaches, next.cloudAttaches),
  });
}

/** Whether the user has changed the form. */
export const hasFormChanged = (current: EventFormState, initial: EventFormState): boolean =>
  compareForms(current, initial).length > 0;

/** @deprecated Returns the opposite of what its name says. Use `hasFormChanged`. */
export const isFormStateEqual = hasFormChanged;

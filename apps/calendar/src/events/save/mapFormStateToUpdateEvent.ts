/*
 * Builds the description of a save from the form as it is, the form as it was opened, and the list
 * of changed fields. The details of the event are passed on in full, whether they changed or not,
 * while calendar, attendees, recurrence and reminders are filled in when their field is in the
 * list. The range of occurrences isn't set here and has to be added by the caller.
 */
import type { UpdateEventInput } from '@quillon/calendar-api';
import { features } from 'feature-registry';
import { type FormAttendee, skipOrganizer } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import {
  type EditFields,
  isAttedeesUpdated,
  isCalendarUpdated,
  isRecurrenceUpdated,
  isReminderUpdated,
} from '../../helpers/eventForm/EditFields';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getDeletedAttendees, getUpdateEventAttendee } from '../../helpers/events/attendees';
import { toEventURI } from '../../helpers/events/eventUri';
import { hasSameDays } from '../../helpers/recurrence/followStart';
import { toSavedRecurrence } from '../../helpers/recurrence/toSavedRecurrence';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** Converts the form's changes to an update. Its `uri` contains the calendar that the event is in before the save. */
export function mapFormStateToUpdateEvent(
  current: EventFormState,
  initial: EventFormState,
  updatedFields: readonly EditFields[],
): EventUpdate {
  const { uid, recurrenceID, organizer, from, to, title, fullDay, description, location, call, recurrence } =
    current;
  /** Whether the attendee was added in this form. Others must not be invited again if they were removed elsewhere. */
  const isInvitedHere = ({ email }: FormAttendee) =>
    current.deletedAttendees.includes(email) ||
    !initial.attendees.some((attendee) => isSameEmail(attendee.email, email));
  // Undefined means that a part wasn't changed, which differs from an empty list: removing the
  // last reminder gives `[]`, leaving reminders alone gives undefined. An attendee who was already
  // there and wasn't deleted in this form is left out of `attendees`. One who was deleted and then
  // added again is included. `keepsOccurrences` compares both forms, and `fitToRange` then leaves
  // the days of the rule as they are.
  return {
    updatedFields,
    uri: toEventURI(uid, initial.calendar.uid, recurrenceID),
    newCalendar: isCalendarUpdated(updatedFields) ? current.calendar.uid : undefined,
    attendees: isAttedeesUpdated(updatedFields)
      ? skipOrganizer(current.attendees).filter(isInvitedHere).map(getUpdateEventAttendee)
      : undefined,
    // With pagination, only the form has all loaded attendees.
    savedAttendees: features.getAsBoolean('attendees-pagination')
      ? initial.attendees.map(getUpdateEventAttendee)
      : undefined,
    deletedAttendees: getDeletedAttendees(current.deletedAttendees, current.attendees),
    organizerEmail: organizer.email,
    event: {
      from,
      to,
      title,
      fullDay,
      description,
      location: { location },
      call: { url: call || null },
      attaches: current.cloudAttaches,
    } satisfies Required<Omit<UpdateEventInput, 'comment'>>,
    recurrence: isRecurrenceUpdated(updatedFields) ? toSavedRecurrence(recurrence) : undefined,
    keepsOccurrences: hasSameDays(initial, current),
    reminders: isReminderUpdated(updatedFields) ? current.reminders : undefined,
  };
}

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

/** What a save of the form changes. The event stays addressed by the calendar in which the server has it. */
export function mapFormStateToUpdateEvent(
  current: EventFormState,
  initial: EventFormState,
  updatedFields: readonly EditFields[],
): EventUpdate {
  const { uid, recurrenceID, organizer, from, to, title, fullDay, description, location, call, recurrence } =
    current;
  /** Others need no invitation: who is missing on the server by now was removed elsewhere. */
  const isInvitedHere = ({ email }: FormAttendee) =>
    current.deletedAttendees.includes(email) ||
    !initial.attendees.some((attendee) => isSameEmail(attendee.email, email));
  return {
    updatedFields,
    uri: toEventURI(uid, initial.calendar.uid, recurrenceID),
    newCalendar: isCalendarUpdated(updatedFields) ? current.calendar.uid : undefined,
    attendees: isAttedeesUpdated(updatedFields)
      ? skipOrganizer(current.attendees).filter(isInvitedHere).map(getUpdateEventAttendee)
      : undefined,
    // Loaded by pages, they are known to the form alone.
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
    },
    recurrence: isRecurrenceUpdated(updatedFields) ? toSavedRecurrence(recurrence) : undefined,
    keepsOccurrences: hasSameDays(initial, current),
    reminders: isReminderUpdated(updatedFields) ? current.reminders : undefined,
  };
}

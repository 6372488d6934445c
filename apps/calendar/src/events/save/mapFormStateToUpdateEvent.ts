import { oldDateTimeDecoder, type RecurrenceRule as SavedRule } from '@quillon/calendar-api';
import { features } from 'feature-registry';
import { skipOrganizer } from '../../helpers/attendees/FormAttendee';
import {
  type EditFields,
  isAttedeesUpdated,
  isCalendarUpdated,
  isRecurrenceUpdated,
  isReminderUpdated,
} from '../../helpers/eventForm/EditFields';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getUpdateEventAttendee } from '../../helpers/events/attendees';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** The rule as the server takes it; null for an event that doesn't repeat, or no longer. */
export const toSavedRecurrence = (rule: RecurrenceRule): SavedRule | null =>
  rule.freq === 'never' ? null : { ...rule, freq: rule.freq };

/** What a save of the form changes. The event stays addressed by the calendar in which the server has it. */
export function mapFormStateToUpdateEvent(
  current: EventFormState,
  initial: EventFormState,
  updatedFields: readonly EditFields[],
): EventUpdate {
  const { uid, recurrenceID, organizer, from, to, title, fullDay, description, location, call, recurrence } =
    current;
  const isListed = (email: string) => current.attendees.some((attendee) => attendee.email === email);
  return {
    uri: {
      uid,
      calendar: initial.calendar.uid,
      recurrenceID: recurrenceID ? oldDateTimeDecoder(recurrenceID) : null,
    },
    newCalendar: isCalendarUpdated(updatedFields) ? current.calendar.uid : undefined,
    attendees: isAttedeesUpdated(updatedFields)
      ? skipOrganizer(current.attendees).map(getUpdateEventAttendee)
      : undefined,
    // Loaded by pages, they are known to the form alone.
    savedAttendees: features.getAsBoolean('attendees-pagination')
      ? initial.attendees.map(getUpdateEventAttendee)
      : undefined,
    // Somebody removed and invited again stays.
    deletedAttendees: current.deletedAttendees.filter((email) => !isListed(email)),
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
    reminders: isReminderUpdated(updatedFields) ? current.reminders : undefined,
  };
}

/*
 * Translates between events and the form's state in both directions. On opening, a fetched person
 * becomes a form attendee. On saving, two functions read the same state, with the event's identity
 * from the edit slice and the entered values from the current form: mapStoreToUpdateEvent produces
 * an update that leaves out unchanged parts, and mapStoreToChangeParams produces the flat object
 * of the legacy front end.
 */
import { type AttendeeInput, AttendeeRole } from '@quillon/calendar-api';
import { mapToAttendeeActionStatus } from '../../helpers/attendeeStatus';
import { AVATAR_SIZE, type FormAttendee } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../../helpers/avatarUrl';
import {
  type EditFields,
  isAttedeesUpdated,
  isRecurrenceUpdated,
  isReminderUpdated,
} from '../../helpers/eventForm/EditFields';
import { getDeletedAttendees, getUpdateEventAttendee } from '../../helpers/events/attendees';
import { toEventURI } from '../../helpers/events/eventUri';
import { nameDays } from '../../helpers/recurrence/nameDays';
import type { AppState } from '../appReducer';
import { getEventDates } from '../date/shownDates';
import { getLegacyEditRecurrence } from '../recurrence/legacyRecurrence';
import { mapRemindersForUpdate } from '../reminders/mapRemindersForUpdate';
import { getFormByType } from '../selectors';
import type { FormSlot } from '../slots/formSlot';
import type { EventPerson, StoreEventUpdate } from './types';

type EditState = Pick<AppState, 'form' | 'edit'>;

/**
 * The e-mail doubles as the id, so two entries with the same address can't be told apart by id. It
 * also replaces a missing or empty name, so the form has something to show.
 */
export const mapFetchEventAttendeeToAttendee = (
  { email, name, status }: EventPerson,
  organizerEmail: string,
  avatarUrl: AttendeeAvatarUrl = new GlimmetAvatarUrl(),
): FormAttendee => ({
  email,
  name: name || email,
  id: email,
  isOrganizer: isSameEmail(email, organizerEmail),
  status: mapToAttendeeActionStatus(status),
  avatar: avatarUrl.getUrl(email, AVATAR_SIZE),
  isVirtual: false,
  isFreeBusyVisible: true,
});

export const mapStoreToUpdateEventAttendees = ({ attendees }: Pick<FormSlot, 'attendees'>): AttendeeInput[] =>
  attendees.selected.map(getUpdateEventAttendee);

/**
 * The caller decides through updatedFields whether reminders, added attendees and the rule are
 * included. Title, description, location, call and dates are sent in any case.
 */
export function mapStoreToUpdateEvent(
  state: EditState,
  updatedFields: readonly EditFields[],
): StoreEventUpdate {
  // This is the calendar in which the server holds the event. The URI has to be built from it even
  // if the user has chosen another calendar, since the event is still found under the old one.
  const { uid, calendar, recurrenceId } = state.edit;
  const form = getFormByType(state);
  // The complete list is needed to work out the deletions; only afterwards is it narrowed to the
  // people added in this form.
  const attendees = mapStoreToUpdateEventAttendees(form);
  /** Sending attendees that were not added here would invite those again who were removed elsewhere. */
  const isInvitedHere = ({ email }: AttendeeInput) =>
    form.attendees.newAttendees.some((added) => added.email === email);
  const chosenCalendar = form.calendars.selectedCalendarOption.value;
  // If this rule is applied to the whole series, days that it doesn't specify would be taken from the first occurrence.
  const recurrence = recurrenceId ? nameDays(form.recurrence, form.date.dateValues.from) : form.recurrence;
  // An emptied call link is sent as null rather than as an empty string. newCalendar is set only
  // for a move: if the event is in A and A is still selected, it stays undefined; if B is
  // selected, it is B.
  return {
    uri: toEventURI(uid, calendar, recurrenceId),
    event: {
      call: { url: form.call.url || null },
      title: form.title,
      description: form.description,
      location: { location: form.location },
      ...getEventDates(form),
    },
    deletedAttendees: getDeletedAttendees(form.deletedAttendees, attendees),
    attendees: isAttedeesUpdated(updatedFields) ? attendees.filter(isInvitedHere) : [],
    organizerEmail: form.attendees.organizer?.email ?? '',
    reminders: isReminderUpdated(updatedFields) ? mapRemindersForUpdate(form.reminders.data) : undefined,
    newCalendar: chosenCalendar === calendar ? undefined : chosenCalendar,
    recurrence: isRecurrenceUpdated(updatedFields) && recurrence.freq !== 'never' ? recurrence : undefined,
  };
}

/** Returns the form's event in the format in which the legacy front end saves it. */
export function mapStoreToChangeParams(state: EditState) {
  const { uid, calendar, recurrenceId } = state.edit;
  const form = getFormByType(state);
  // The organizer is kept apart from the guests and has to be appended for saving. With one guest
  // the list gets two entries; without guests it stays empty instead of naming the organizer
  // alone.
  const { selected, organizer } = form.attendees;
  // Here calendarUID is where the event is stored and calendar is the one chosen in the form; they
  // differ when the event is being moved.
  return {
    call: form.call.url,
    title: form.title,
    description: form.description,
    calendarUID: calendar,
    uid,
    location: form.location,
    ...getEventDates(form),
    attendees: (selected.length && organizer ? [...selected, organizer] : []).map(
      ({ email, isOrganizer }) => ({
        email,
        role: AttendeeRole.REQUIRED,
        is_organizer: isOrganizer,
      }),
    ),
    calendar: form.calendars.selectedCalendarOption.value,
    reminders: form.reminders.data,
    remindersChanged: form.reminders.remindersChanged,
    recurrenceId,
    recurrence: getLegacyEditRecurrence(form.recurrence),
  };
}

/*
 * Builds the state that an event form opens with, either from a loaded event or, for a new event,
 * from a link or plain defaults. Server data passes through small converters that drop
 * `__typename`, filter reminders and flatten attendee edges, so that the state can later be sent
 * back as input. Reminders keep one distinction throughout: undefined means that none were given,
 * an empty array that some were given but filtered out.
 */
import type {
  RecurrenceRule as ApiRule,
  AttendeesConnection,
  Event,
  ReminderRecord,
} from '@quillon/calendar-api';
import { stripTypenames } from '../../utils/deepOmit';
import { mapToAttendeeActionStatus } from '../attendeeStatus';
import { AVATAR_SIZE, type FormAttendee, makeNoNameAttendee } from '../attendees/FormAttendee';
import { isSameEmail } from '../attendees/isSameEmail';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../avatarUrl';
import type { CreateEventPayload } from '../deepLinks';
import { toLocalDates } from '../events/fullDay';
import { defaultRecurrence, type RecurrenceRule } from '../recurrence/rule';
import { filterNotify } from '../reminders/filterNotify';
import { ECallStages } from './ECallStages';
import {
  type EventFormState,
  getDefaultFormState,
  getDefaultLocation,
  getDefaultReminders,
} from './EventFormState';

/**
 * Also accepts a rule that is already in the form's format, so loaded events and links can share
 * it.
 */
export const getFormRecurrence = (recurrence: ApiRule | RecurrenceRule): RecurrenceRule =>
  stripTypenames(recurrence);

/**
 * Can return an empty array if notify reminders are disabled. Callers therefore check the length
 * of the original list, not of this result, to decide on the defaults.
 */
export const getFormReminders = (
  reminders: readonly ReminderRecord[],
  isNotifyRemindersEnabled: boolean,
): ReminderRecord[] => stripTypenames(filterNotify(reminders, isNotifyRemindersEnabled));

/**
 * Keeps the order of the edges. The e-mail serves as the id, so somebody listed twice gets the
 * same id twice.
 */
export const mapToFormAttendees = (
  { edges }: Pick<AttendeesConnection, 'edges'>,
  organizerEmail: string,
  avatarUrl: AttendeeAvatarUrl = new GlimmetAvatarUrl(),
): FormAttendee[] =>
  edges.map(({ node: { user, role, status }, cursor }) => ({
    email: user.email,
    name: user.name || user.email,
    role,
    id: user.email,
    isOrganizer: isSameEmail(user.email, organizerEmail),
    status: mapToAttendeeActionStatus(status),
    avatar: avatarUrl.getUrl(user.email, AVATAR_SIZE),
    isVirtual: false,
    isFreeBusyVisible: true,
    cursor,
  }));

/** Returns the initial form state for a loaded event. */
export function getFormStateFromEvent(
  event: Event,
  isNotifyRemindersEnabled = true,
  avatarUrl?: AttendeeAvatarUrl,
): EventFormState {
  // An omitted `avatarUrl` stays undefined here, and the default parameter of `mapToFormAttendees`
  // then supplies the real one.
  const { attendeesConnection, organizer, reminders } = event;
  // `toLocalDates` supplies `from` and `to`: an all-day event stored as 2021-03-10T00:00Z opens at
  // 00:00 local time on 10 March. `?? undefined` turns the server's null into the absent value
  // that the optional fields use.
  return {
    uid: event.uid,
    title: event.title,
    description: event.description,
    calendar: event.calendar,
    ...toLocalDates(event),
    fullDay: event.fullDay,
    recurrence: event.recurrence ? getFormRecurrence(event.recurrence) : defaultRecurrence,
    recurrenceID: event.recurrenceID,
    attendees: mapToFormAttendees(attendeesConnection, organizer.email, avatarUrl),
    attendeesCount: event.attendeesCount,
    hasMoreAttendees: attendeesConnection.pageInfo.hasNextPage,
    deletedAttendees: [],
    organizer,
    location: event.location ? stripTypenames(event.location) : getDefaultLocation(),
    reminders: reminders.length
      ? getFormReminders(reminders, isNotifyRemindersEnabled)
      : getDefaultReminders(),
    call: event.call || '',
    callStage: event.call ? ECallStages.COMPLETE : ECallStages.DEFAULT,
    eventSource: event.source ?? null,
    message: event.inviteMessageInfo ?? undefined,
    attaches: event.inviteMessageAttaches ?? undefined,
    cloudAttaches: stripTypenames(event.attaches ?? []),
    phone: event.customProps?.MLPhone ?? undefined,
  };
}

/** Returns the form state for a new event described by a link. */
export function getFormStateFromCreateEventPayload(
  { emails, recurrence, reminders, ...payload }: CreateEventPayload,
  isNotifyRemindersEnabled = false,
  avatarUrl?: AttendeeAvatarUrl,
): EventFormState {
  // Supplies what a link can't describe, such as the blank uid, calendar and organizer.
  const state = getDefaultFormState();
  // The payload is copied field by field, so that its other properties, such as `queryParseError`,
  // don't end up in the state. The dates are taken as they are, without `toLocalDates`. A link
  // gives its location only as text, hence the null `geo`.
  return {
    ...state,
    from: payload.from,
    to: payload.to,
    fullDay: payload.fullDay,
    title: payload.title ?? '',
    description: payload.description ?? '',
    call: payload.call ?? '',
    location: { description: payload.location ?? '', geo: null },
    recurrence: recurrence ? getFormRecurrence(recurrence) : defaultRecurrence,
    reminders: reminders?.length
      ? getFormReminders(reminders, isNotifyRemindersEnabled)
      : getDefaultReminders(),
    attendees: emails?.map((email) => makeNoNameAttendee(email, avatarUrl)) ?? [],
    // Excludes the organizer, who isn't among the e-mails of a link.
    attendeesCount: emails?.length ?? state.attendeesCount,
  };
}

/** Returns the initial form state for a new event. */
export const getInitialFormState = (
  payload?: CreateEventPayload,
  isNotifyRemindersEnabled = false,
  avatarUrl?: AttendeeAvatarUrl,
): EventFormState =>
  payload
    ? getFormStateFromCreateEventPayload(payload, isNotifyRemindersEnabled, avatarUrl)
    : getDefaultFormState();

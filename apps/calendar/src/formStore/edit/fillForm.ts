/*
 * Turns a fetched event into the list of store actions that fill the edit form. getShownReminders
 * reduces the event's reminders to those that the user's features allow, and its result has the
 * form that getEditFillActions expects among its options. That function works out the event's
 * start in the zone shown to the user, creates actions for the fields that have a value, and
 * returns them in dispatch order. Nothing is dispatched or stored here.
 */
import { type Person, ReminderType, type User } from '@quillon/calendar-api';
import { Feature } from '../../common/user/features';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import type { AttendeeAvatarUrl } from '../../helpers/avatarUrl';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { filterNotify } from '../../helpers/reminders/filterNotify';
import { callActionCreators } from '../call/actions';
import { getShownZone, toShownDates } from '../date/shownDates';
import { recurrenceActionCreators, recurrenceOptionActionCreators } from '../recurrence/actions';
import { type FormReminder, remindersActionCreators } from '../reminders/actions';
import { toFormReminder } from '../reminders/getReminders';
import type { StoreAction } from '../StoreAction';
import {
  setDescriptionInputValue,
  setLocationWithGeo,
  setPhoneInputValue,
  setTitleInputValue,
} from '../texts/actions';
import { type EditRenderPayload, editActionCreators } from './actions';
import { mapFetchEventAttendeeToAttendee } from './mappers';

/** Returns the attendees with the organizer, even if the event doesn't list the organizer as an attendee. */
function getAttendees(
  { attendees = [], organizer }: EditRenderPayload,
  avatarUrl: AttendeeAvatarUrl,
): FormAttendee[] {
  // The comparison goes through isSameEmail because the organizer may be listed with other letter
  // case; a plain comparison would then add the same person twice. An organizer who isn't listed
  // goes to the end of a new array, so the payload isn't mutated.
  const isListed = attendees.some(({ email }) => isSameEmail(email, organizer.email));
  return (isListed ? attendees : [...attendees, organizer]).map((person) =>
    mapFetchEventAttendeeToAttendee(person, organizer.email, avatarUrl),
  );
}

/**
 * Without the SMS feature, text message reminders are left out of the form. The event's start goes
 * into the conversion of each remaining reminder, so the result belongs to this event's dates and
 * can't be reused for another start.
 */
export const getShownReminders = (
  { reminders = [], from }: EditRenderPayload,
  hasFeature: (feature: Feature) => boolean,
): FormReminder[] =>
  filterNotify(reminders, hasFeature(Feature.NOTIFY_REMINDERS))
    .filter(({ type }) => type !== ReminderType.sms || hasFeature(Feature.SMS_REMINDERS))
    .map((reminder) => toFormReminder(reminder, from));

interface FillOptions {
  user: User & Person;
  reminders: FormReminder[];
  avatarUrl: AttendeeAvatarUrl;
}

/** Returns the actions that fill an event's form. Their order matters: the rule must be set before it is checked. */
export function getEditFillActions(
  event: EditRenderPayload,
  { user, reminders, avatarUrl }: FillOptions,
): StoreAction[] {
  const { from, to, fullDay = false, recurrence, call, attendeesCount } = event;
  // The recurrence options depend on the weekday that the user sees, which may differ between
  // zones: 22:00 UTC on a Sunday is already 01:00 on Monday at UTC+3.
  const { from: start } = toShownDates({ from, to, fullDay }, getShownZone(user));
  // A missing or empty field produces no action instead of one that clears the input. The list
  // therefore relies on the form being empty beforehand, or else the previous event's text would
  // stay.
  const actions: (StoreAction | false | '' | 0 | null | undefined)[] = [
    attendeesActionCreators.setUser(user),
    event.title && setTitleInputValue(event.title),
    event.description && setDescriptionInputValue(event.description),
    event.location && setLocationWithGeo(event.location),
    call && callActionCreators.changeUrl(call),
    call && callActionCreators.setStage(ECallStages.COMPLETE),
    event.phone && setPhoneInputValue(event.phone),
    remindersActionCreators.setLoading(true),
    remindersActionCreators.setReminders(reminders),
    remindersActionCreators.setEditReminders({ data: reminders }),
    attendeesActionCreators.setAttendees(getAttendees(event, avatarUrl)),
    attendeesCount && attendeesActionCreators.setAttendeesCount(attendeesCount),
    recurrenceOptionActionCreators.clearRecurrenceOption(),
    recurrenceOptionActionCreators.recurrenceOption(start),
    recurrence && recurrenceActionCreators.recurrenceEdit(recurrence),
    recurrence && recurrenceOptionActionCreators.recurrenceEditOption({ recurrence, from: start }),
    recurrenceActionCreators.checkValidRecurrenceEvent(start),
    event.inviteMessageAttaches && formActionCreators.setAttaches(event.inviteMessageAttaches),
    event.inviteMessageInfo && formActionCreators.setMessage(event.inviteMessageInfo),
    event.source && formActionCreators.setEventSource(event.source),
    editActionCreators.disableHideAcceptButtons(),
    attendeesActionCreators.setAttendeeAvatarUrl(avatarUrl),
  ];
  // Drops what the conditions above leave behind: an empty title gives '' and a count of 0 gives
  // 0. The null check is separate because typeof null is 'object' too.
  return actions.filter((action) => action !== null && typeof action === 'object');
}

/*
 * Carries out requests on events: listing, creating, changing, answering and deleting them.
 * Changes mostly take one path: `findEvent` resolves the address within the user's accepted
 * calendars, `requireAccess` checks the right, the stored events are changed in place, and
 * `eventView` builds the reply from a fresh lookup. A series and its exceptions are separate
 * stored events, so a change of the whole series has to reach both. The session links requests:
 * `splitEvent` leaves a note for `updateReminders`, and `updateEvent` one for `updateRecurrence`,
 * so each pair has to run in that order.
 */
import {
  Access,
  type AttendeeInput,
  AttendeeRole,
  AttendeeStatus,
  type ComplaintEventSpamInput,
  type EventAttach,
  type EventLocation,
  EventSource,
  MILLISEC_IN_DAY,
  type MoveEventToCalendarInput,
  RecurrenceRange,
  type ReminderRecord,
  type UID,
  type UpdateRemindersInput,
} from '@quillon/calendar-api';
import { accessDenied, attendeeNotFound, backendError, eventNotFound } from './backendError';
import { accessTo, calendarsOf, findCalendar } from './calendars';
import { accessToEvent, eventView, ownStatus, requireAccess, toParticipant } from './eventView';
import type { Rule } from './recurrence';
import {
  type Address,
  changeRule,
  createOverride,
  endBefore,
  exceptionsOf,
  findOccurrence,
  findStored,
  moveSeries,
  type Occurrence,
  occurrencesBetween,
  removeOccurrence,
  removeStored,
  splitFromFollowing,
  type Times,
} from './series';
import type { Session } from './session';
import { isSameEmail, nameOf, type StoredAttendee, type StoredEvent } from './world';

/** Input as received by resolvers: times are numbers, and omitted fields may be null. */
export interface NewEvent {
  uid: UID;
  title: string;
  description?: string | null;
  calendar: UID;
  call?: string | null;
  location?: Partial<EventLocation> | null;
  from: number;
  to: number;
  fullDay: boolean;
  attendees?: AttendeeInput[] | null;
  attaches?: EventAttach[] | null;
  reminders?: ReminderRecord[] | null;
  recurrence?: Rule | null;
}

/**
 * Null and omitted fields mean "unchanged". `location` and `call` are wrapped in objects so that
 * they can also be emptied: `call: { url: null }` removes the call, while `call: null` keeps it.
 */
export interface EventChange {
  from?: number | null;
  to?: number | null;
  title?: string | null;
  fullDay?: boolean | null;
  description?: string | null;
  location?: { location: Partial<EventLocation> } | null;
  call?: { url?: string | null } | null;
  attaches?: EventAttach[] | null;
}

export interface Reaction extends Address {
  status: AttendeeStatus;
  recurrenceRange?: RecurrenceRange | null;
  setDefaultReminders?: boolean | null;
}

export interface Deletion extends Address {
  recurrenceRange?: RecurrenceRange | null;
}

/** All-day events have no time of day, so it is cut off. */
function toStoredTimes({ from, to, fullDay }: Times): Times {
  // Rounds down to midnight in UTC, so 2021-03-05T10:00Z becomes 2021-03-05T00:00Z.
  const cut = (time: number) => (fullDay ? Math.floor(time / MILLISEC_IN_DAY) * MILLISEC_IN_DAY : time);
  const times = { from: cut(from), to: cut(to), fullDay };
  // The comparison uses the cut times. An all-day event from 10:00 to 15:00 UTC on one day shrinks
  // to zero length and is refused, whereas a timed event may start and end at the same moment.
  if (times.to < times.from || (fullDay && times.to === times.from)) {
    throw backendError('event must end after it starts', 'unprocessable_entity');
  }
  return times;
}

function toLocation(location: Partial<EventLocation> | null | undefined): EventLocation {
  // Each part that isn't given gets its default, so a change with only a description also resets
  // `geo` to null.
  return { description: location?.description ?? '', geo: location?.geo ?? null };
}

function toAttendee(session: Session, { email, role }: AttendeeInput): StoredAttendee {
  // Only the shape is tested: one "@" with text on both sides and no white space. Unlike members
  // of a calendar, attendees needn't be known to the world.
  if (!/^[^\s@]+@[^\s@]+$/.test(email)) throw backendError(`"${email}" is no e-mail address`, 'invalid');
  return { email, role, name: nameOf(session.world, email), status: AttendeeStatus.NEEDS_ACTION };
}

/** Returns the events of the user's accepted calendars in a time range, sorted by start. */
export function eventsBetween(
  session: Session,
  { from, to, calendars }: { from: number; to: number; calendars?: UID[] | null },
): Occurrence[] {
  if (to < from) throw backendError('the range ends before it starts', 'invalid');
  // Without `calendars`, all accepted ones are searched, while an empty list selects none.
  // Requested calendars that the user hasn't accepted are dropped without an error.
  const visibleUIDs = calendarsOf(session, true)
    .map(({ uid }) => uid)
    .filter((uid) => !calendars || calendars.includes(uid));
  // Expansion starts from single events and series only. Exceptions have a `recurrenceID` and are
  // skipped, as they belong to a series.
  return session.world.events
    .filter((event) => event.recurrenceID === null && visibleUIDs.includes(event.calendar))
    .flatMap((event) => occurrencesBetween(session.world, event, from, to))
    .sort((a, b) => a.from - b.from || a.to - b.to);
}

export function findEvent(session: Session, address: Address): Occurrence {
  // Stricter than `findCalendar`: events of a calendar that still waits for the user's answer
  // can't be opened. The error is that of a missing event.
  const isVisible = calendarsOf(session, true).some(({ uid }) => uid === address.calendar);
  if (!isVisible) throw eventNotFound(address.uid);
  return findOccurrence(session.world, address);
}

/** Returns the unanswered invitations from today on. For a series, only the next unanswered occurrence. */
export function findInvitations(session: Session, startOfToday: number): Occurrence[] {
  const { world } = session;
  const inAYear = startOfToday + 365 * MILLISEC_IN_DAY;
  // WRITE marks an invitation: an event in the user's own calendar that somebody else organizes.
  return world.events
    .filter((event) => event.recurrenceID === null && accessToEvent(session, event) === Access.WRITE)
    .flatMap((event) => {
      // Sorting comes before `find`, so that the earliest unanswered occurrence is taken. The
      // limit of 365 days keeps the search finite for a series without an end.
      const open = occurrencesBetween(world, event, startOfToday, inAYear)
        .sort((a, b) => a.from - b.from)
        .find((occurrence) => ownStatus(session, occurrence) === AttendeeStatus.NEEDS_ACTION);
      return open ? [open] : [];
    })
    .sort((a, b) => a.from - b.from);
}

export function createEvent(session: Session, input: NewEvent) {
  const { world, email } = session;
  const calendar = findCalendar(session, input.calendar);
  const access = accessTo(calendar, email);
  // `findCalendar` also returns calendars that wait for an answer, so acceptance is checked
  // separately. Those are refused with access denied rather than as not found.
  const isAccepted = calendarsOf(session, true).includes(calendar);
  if (!isAccepted || !access || access === Access.READ) throw accessDenied();
  if (world.events.some(({ uid }) => uid === input.uid)) {
    throw backendError('event already exists', 'unprocessable_entity');
  }
  const organizer: StoredAttendee = {
    email,
    name: nameOf(world, email),
    role: AttendeeRole.REQUIRED,
    status: AttendeeStatus.ACCEPTED,
  };
  // The user is entered as the accepted organizer below. Keeping the same address among the
  // invited would list the user twice, the second time as unanswered.
  const invited = (input.attendees ?? []).filter((attendee) => !isSameEmail(attendee.email, email));
  // The object is complete before it is stored, so bad times or a bad address throw without
  // leaving a half-made event. All-day events use the zone UTC, which matches the days that
  // `toStoredTimes` cuts to.
  const event: StoredEvent = {
    uid: input.uid,
    calendar: input.calendar,
    recurrenceID: null,
    ...toStoredTimes(input),
    zone: input.fullDay ? 'UTC' : session.user().timezone.name,
    recurrence: input.recurrence ?? null,
    deleted: [],
    laterAnswers: [],
    title: input.title,
    description: input.description ?? '',
    call: input.call || null,
    location: toLocation(input.location),
    organizer: email,
    attendees: [organizer, ...invited.map((attendee) => toAttendee(session, attendee))],
    reminders: input.reminders ?? [],
    source: EventSource.WEB,
    phone: null,
    letter: null,
    letterAttaches: [],
    attaches: input.attaches ?? [],
  };
  world.events.push(event);
  // The reply to a new series is its first occurrence. It is named by the stored start, not the
  // one from the input: an all-day series sent with 10:00 UTC begins at 00:00.
  const first = event.recurrence ? { ...input, recurrenceID: event.from } : input;
  return eventView(session, findOccurrence(world, first));
}

/** Only responses and deletions support FOLLOWING. For other changes, clients have to split the series first. */
function refuseFollowing(range: RecurrenceRange | null | undefined) {
  if (range === RecurrenceRange.FOLLOWING) {
    throw backendError('a series is split before its following events are changed', 'unprocessable_entity');
  }
}

/** Throws if a change of a part of a series has no `recurrenceID`: otherwise the whole series would change. */
function requireOccurrence({ event, recurrenceID }: Occurrence, range: RecurrenceRange | null | undefined) {
  const isPart = range === RecurrenceRange.ONE || range === RecurrenceRange.FOLLOWING;
  // A single event passes even with ONE, because there is no series that could be changed by
  // mistake.
  if (isPart && event.recurrence && recurrenceID === null) {
    throw backendError('a part of a series begins with an occurrence', 'unprocessable_entity');
  }
}

/** The stored events that a change covers: an exception, or a single event or series with its exceptions. */
function findCoveredEvents(
  session: Session,
  address: Address,
  range?: RecurrenceRange | null,
): StoredEvent[] {
  const { world } = session;
  // ONE without a `recurrenceID` falls through to the stored event, which is right for a single
  // event.
  const isOne = range === RecurrenceRange.ONE && address.recurrenceID != null;
  if (isOne) return [createOverride(world, address).event];
  const stored = findStored(world, address);
  // Exceptions hold their own attendees and other fields, so they would miss a change made only to
  // the series.
  return [stored, ...exceptionsOf(world, stored)];
}

export function overrideEvent(session: Session, address: Address) {
  requireAccess(session, findEvent(session, address).event, Access.FULL);
  return eventView(session, createOverride(session.world, address));
}

export function splitEvent(session: Session, address: Address, newUID: UID) {
  requireAccess(session, findEvent(session, address).event, Access.FULL);
  if (session.world.events.some(({ uid }) => uid === newUID)) {
    throw backendError('event already exists', 'unprocessable_entity');
  }
  // Noted under the old uid, because a following `updateReminders` may name only that one. Another
  // split of the same uid replaces the note.
  session.splits.set(address.uid, newUID);
  return eventView(session, splitFromFollowing(session.world, address, newUID));
}

/** Inviting the same attendee twice isn't an error, because the client may not know all attendees. */
export function appendAttendee(
  session: Session,
  address: Address,
  input: AttendeeInput,
  range?: RecurrenceRange | null,
) {
  requireAccess(session, findEvent(session, address).event, Access.WRITE);
  refuseFollowing(range);
  // Validates the address before `findCoveredEvents`, which may create an override.
  const attendee = toAttendee(session, input);
  for (const event of findCoveredEvents(session, address, range)) {
    const isInvited = event.attendees.some(({ email }) => isSameEmail(email, input.email));
    // Each event gets its own copy. `reactEvent` writes the status into the attendee, so a shared
    // object would carry an answer for one occurrence over to the others.
    if (!isInvited) event.attendees.push({ ...attendee });
  }
  return toParticipant(attendee);
}

export function deleteAttendee(
  session: Session,
  address: Address,
  email: string,
  range?: RecurrenceRange | null,
) {
  const { event: shown } = findEvent(session, address);
  requireAccess(session, shown, Access.WRITE);
  refuseFollowing(range);
  if (isSameEmail(shown.organizer, email)) {
    throw backendError('organizer cannot be deleted', 'unprocessable_entity');
  }
  const events = findCoveredEvents(session, address, range);
  // Looks through all covered events, since somebody may be invited to an exception only. It has
  // to run before the lists are filtered, as the reply describes the removed attendee.
  const deleted = events.flatMap(({ attendees }) => attendees).find((item) => isSameEmail(item.email, email));
  if (!deleted) throw attendeeNotFound();
  for (const event of events) {
    event.attendees = event.attendees.filter((attendee) => !isSameEmail(attendee.email, email));
  }
  return toParticipant(deleted);
}

/** Reminders apply to the whole series, and to both parts if the same request has split it. */
export function updateReminders(
  session: Session,
  { event: uid, calendar, reminders }: UpdateRemindersInput,
): ReminderRecord[] {
  // If the session has split the series "a" into "a" and "b", both uids are used. Otherwise the
  // lookup gives undefined, which is filtered out.
  const parts = [uid, session.splits.get(uid)].filter((part) => part !== undefined);
  const events = session.world.events.filter(
    (event) => parts.includes(event.uid) && event.calendar === calendar,
  );
  if (events.length === 0) throw eventNotFound(uid);
  for (const event of events) {
    requireAccess(session, event, Access.WRITE);
    event.reminders = reminders;
  }
  return reminders;
}

/** Returns the new values of all fields that the change sets, except for times. */
function changedFields({ title, description, location, call, attaches }: EventChange): Partial<StoredEvent> {
  // An empty string counts as a new value, so a title or description can be cleared. An empty
  // `call.url` is stored as null.
  return {
    ...(title == null ? {} : { title }),
    ...(description == null ? {} : { description }),
    ...(location == null ? {} : { location: toLocation(location.location) }),
    ...(call == null ? {} : { call: call.url || null }),
    ...(attaches == null ? {} : { attaches }),
  };
}

/** Applies a change of the series to an exception, but keeps the fields that differ from the series. */
function applyToException(exception: StoredEvent, before: StoredEvent, change: Partial<StoredEvent>) {
  for (const [name, value] of Object.entries(change)) {
    const field = name as keyof StoredEvent;
    // If the series goes from title "A" to "B", an exception titled "A" follows and one titled "C"
    // stays. The comparison uses JSON because locations and attachments are objects, and `===`
    // would tell equal ones apart.
    if (JSON.stringify(exception[field]) === JSON.stringify(before[field])) {
      Object.assign(exception, { [field]: value });
    }
  }
}

export function updateEvent(
  session: Session,
  address: Address,
  range: RecurrenceRange | null | undefined,
  change: EventChange,
) {
  const { world } = session;
  const occurrence = findEvent(session, address);
  requireAccess(session, occurrence.event, Access.FULL);
  refuseFollowing(range);
  requireOccurrence(occurrence, range);
  const fields = changedFields(change);
  // `!= null` rather than truthiness, so that `fullDay: false` and the time 0 count as changes.
  const isMoved = [change.from, change.to, change.fullDay].some((value) => value != null);
  // Times that aren't given come from the opened occurrence, not from the start of the series. If
  // nothing moves, `times` is false.
  const times =
    isMoved &&
    toStoredTimes({
      from: change.from ?? occurrence.from,
      to: change.to ?? occurrence.to,
      fullDay: change.fullDay ?? occurrence.event.fullDay,
    });
  const userZone = session.user().timezone.name;
  // The opened event may be an occurrence or exception of a series, or the series itself. It is
  // null for a single event.
  const series = occurrence.series ?? (occurrence.event.recurrence ? occurrence.event : null);

  // Single events and single occurrences end here, and the rest of their series stays as it is.
  // `Object.assign` ignores `times` when it is false.
  if (!series || (range === RecurrenceRange.ONE && occurrence.series)) {
    const { event } = createOverride(world, address);
    Object.assign(event, fields, times && { ...times, zone: times.fullDay ? 'UTC' : userZone });
    return eventView(session, findOccurrence(world, address));
  }

  // The copy must be taken before the series changes, because `applyToException` compares each
  // exception with the old values.
  const before = structuredClone(series);
  for (const exception of exceptionsOf(world, series)) {
    // The open event always gets the change, because the user has made it there.
    if (exception === occurrence.event) Object.assign(exception, fields);
    else applyToException(exception, before, fields);
  }
  Object.assign(series, fields);
  // If the series was opened as a whole, its start stands for the opened occurrence.
  const oldRecurrenceID = occurrence.recurrenceID ?? series.from;
  const newRecurrenceID = times
    ? moveSeries(world, series, oldRecurrenceID, times, userZone)
    : oldRecurrenceID;
  // A client may go on to call `updateRecurrence` with the old start, which is translated through
  // this map. Without a move, the start maps to itself.
  session.moves.set(oldRecurrenceID, newRecurrenceID);
  // Moving the series changes the name of the opened occurrence, so the old one can't be used for
  // the lookup.
  const recurrenceID = occurrence.recurrenceID === null ? null : newRecurrenceID;
  return eventView(session, findOccurrence(world, { ...address, recurrenceID }));
}

export function updateRecurrence(session: Session, address: Address, recurrence: Rule | null) {
  const stored = findStored(session.world, address);
  requireAccess(session, stored, Access.FULL);
  const named = address.recurrenceID ?? stored.from;
  // If `updateEvent` has moved the occurrence from 100 to 200, a request that still names 100 is
  // applied at 200. A start without an entry is used as it is.
  const opened = session.moves.get(named) ?? named;
  return eventView(session, changeRule(session.world, stored, opened, recurrence));
}

export function moveToCalendar(
  session: Session,
  { uid, oldCalendar, newCalendar }: MoveEventToCalendarInput,
) {
  const { world, email } = session;
  const stored = findStored(world, { uid, calendar: oldCalendar });
  requireAccess(session, stored, Access.WRITE);
  const access = accessTo(findCalendar(session, newCalendar), email);
  // The user needs more than READ in the target calendar as well as WRITE for the event.
  if (!access || access === Access.READ) throw accessDenied();
  // Each exception stores its calendar itself and has to move along with its series.
  for (const event of [stored, ...exceptionsOf(world, stored)]) event.calendar = newCalendar;
  return eventView(session, findOccurrence(world, { uid, calendar: newCalendar }));
}

/** Without `recurrenceRange`, the response applies to the whole series. */
export function reactEvent(session: Session, reaction: Reaction) {
  const { world, email } = session;
  const { status, recurrenceRange, setDefaultReminders } = reaction;
  const occurrence = findEvent(session, reaction);
  requireAccess(session, occurrence.event, Access.WRITE);
  const isInvited = occurrence.event.attendees.some((attendee) => isSameEmail(attendee.email, email));
  if (!isInvited) throw attendeeNotFound();
  // Null stands for an answer without a starting point: for everything, for one occurrence, or for
  // FOLLOWING without a `recurrenceID`.
  const since = recurrenceRange === RecurrenceRange.FOLLOWING ? occurrence.recurrenceID : null;
  const isLater = (event: StoredEvent) => event.recurrenceID !== null && event.recurrenceID >= (since ?? 0);

  for (const event of findCoveredEvents(session, reaction, recurrenceRange)) {
    // For FOLLOWING, the series only gets an additional answer, so earlier occurrences keep their
    // status. With `since` 300, an exception at 200 keeps its status too, while one at 300 is
    // changed directly.
    if (since !== null && event.recurrenceID === null) {
      event.laterAnswers.push({ email, since, status });
    } else if (since === null || isLater(event)) {
      // The user's earlier partial answers must go, because `statusIn` prefers them to the
      // attendee's status and would hide the new one.
      event.laterAnswers = event.laterAnswers.filter((answer) => !isSameEmail(answer.email, email));
      for (const attendee of event.attendees)
        if (isSameEmail(attendee.email, email)) attendee.status = status;
    }
    if (setDefaultReminders) event.reminders = findCalendar(session, event.calendar).reminders;
  }
  return eventView(session, findOccurrence(world, reaction));
}

/** Returns the event as it was before the deletion. */
export function deleteEvent(session: Session, address: Deletion) {
  const { world } = session;
  const { recurrenceRange } = address;
  const occurrence = findEvent(session, address);
  requireAccess(session, occurrence.event, Access.WRITE);
  requireOccurrence(occurrence, recurrenceRange);
  // Built first, because the occurrence can no longer be looked up once it is removed.
  const view = eventView(session, occurrence);
  if (occurrence.series && occurrence.recurrenceID !== null && recurrenceRange === RecurrenceRange.ONE) {
    removeOccurrence(world, address);
  } else if (
    occurrence.series &&
    occurrence.recurrenceID !== null &&
    recurrenceRange === RecurrenceRange.FOLLOWING
  ) {
    // The series stays stored and keeps the occurrences before this one. Any other range, or none,
    // ends in the last branch, which removes the stored event.
    endBefore(world, occurrence.series, occurrence.recurrenceID);
  } else {
    removeStored(world, findStored(world, address));
  }
  return view;
}

export function complainOfSpam(session: Session, { uid, calendar }: ComplaintEventSpamInput) {
  // No `recurrenceID` is passed on, so a complaint removes the stored event as a whole and not one
  // occurrence.
  const stored = findStored(session.world, { uid, calendar });
  requireAccess(session, stored, Access.WRITE);
  removeStored(session.world, stored);
  return { uid, calendar };
}

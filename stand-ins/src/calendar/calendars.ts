/*
 * Keeps the calendars of an in-memory world and decides who can see and change them. Lookups
 * narrow step by step: `calendarsOf` filters by the user's status, `findCalendar` picks one of
 * those, and `findOwnCalendar` also demands ownership. Changes are made directly on the stored
 * objects in `world`, so later calls see them at once. `calendarView` and `memberView` turn stored
 * data into what clients receive, with access and status computed for the asking user.
 */
import {
  Access,
  AccessInput,
  AttendeeStatus,
  type CalendarAttendee,
  type CalendarAttendeeInput,
  type CalendarInput,
  CalendarReaction,
  CalendarStatus,
  CalendarType,
  type UID,
  type UpdateCalendarInput,
} from '@quillon/calendar-api';
import { accessDenied, attendeeNotFound, backendError, calendarNotFound } from './backendError';
import type { Session } from './session';
import { type CalendarMember, isSameEmail, nameOf, type StoredCalendar, type World } from './world';

function findMember(calendar: StoredCalendar, email: string): CalendarMember | undefined {
  return calendar.members.find((member) => isSameEmail(member.email, email));
}

export function isOwner(calendar: StoredCalendar, email: string): boolean {
  return isSameEmail(calendar.owner.email, email);
}

/** Returns a user's access to a calendar, or null if the user is neither its owner nor a member. */
export function accessTo(calendar: StoredCalendar, email: string): Access | null {
  // Ownership is tested before membership. Only the owner of a PERSONAL calendar gets FULL. A
  // calendar of another type, such as LOCKED, leaves even its owner with READ.
  if (isOwner(calendar, email)) return calendar.type === CalendarType.PERSONAL ? Access.FULL : Access.READ;
  const member = findMember(calendar, email);
  // Members store an `AccessInput`, whose value serves as a key of `Access` here, so the two enums
  // have to share their names.
  return member ? Access[member.access] : null;
}

/**
 * Somebody who is neither owner nor member counts as DECLINED. That alone keeps other people's
 * calendars out of `calendarsOf`, which has no membership test of its own.
 */
function statusFor(calendar: StoredCalendar, email: string): CalendarStatus {
  return isOwner(calendar, email)
    ? CalendarStatus.ACCEPTED
    : (findMember(calendar, email)?.status ?? CalendarStatus.DECLINED);
}

export function calendarsOf({ world, email }: Session, onlyAccepted: boolean): StoredCalendar[] {
  return world.calendars.filter((calendar) => {
    const status = statusFor(calendar, email);
    return status === CalendarStatus.ACCEPTED || (!onlyAccepted && status === CalendarStatus.NEEDS_ACTION);
  });
}

/** Returns one of the user's calendars, accepted or not. Throws if the user doesn't have it. */
export function findCalendar(session: Session, uid: UID): StoredCalendar {
  // Passing `false` includes calendars that wait for an answer. Without them, `reactCalendar`
  // couldn't find the calendar that the user is about to accept.
  const found = calendarsOf(session, false).find((calendar) => calendar.uid === uid);
  if (!found) throw calendarNotFound();
  return found;
}

/**
 * A calendar that the user doesn't have is reported as not found, and one that the user has from
 * somebody else as access denied. Only ownership counts here, not `accessTo`, so the owner of a
 * LOCKED calendar passes too.
 */
function findOwnCalendar(session: Session, uid: UID): StoredCalendar {
  const calendar = findCalendar(session, uid);
  if (!isOwner(calendar, session.email)) throw accessDenied();
  return calendar;
}

function memberView(world: World, { email, access, status }: CalendarMember): CalendarAttendee {
  return {
    user: { email, name: nameOf(world, email) },
    access: Access[access],
    status: AttendeeStatus[status],
  };
}

export function calendarView({ world, email }: Session, calendar: StoredCalendar) {
  const { owner, type, members } = calendar;
  const isPersonal = type === CalendarType.PERSONAL;
  // The owner is kept in `owner`, apart from `members`, so this entry is built by hand and listed
  // first.
  const ownerEntry = { user: owner, access: Access.FULL, status: AttendeeStatus.ACCEPTED };
  // The stored calendar is spread first, so that the computed fields replace stored ones of the
  // same name. A PERSONAL calendar appears as SHARED to everybody but its owner, while its stored
  // type stays PERSONAL.
  return {
    ...calendar,
    type: isPersonal && !isOwner(calendar, email) ? CalendarType.SHARED : type,
    access: accessTo(calendar, email) ?? Access.READ,
    status: statusFor(calendar, email),
    // The subscribers of a public calendar aren't visible to each other.
    attendees:
      type === CalendarType.HOLIDAYS
        ? []
        : [ownerEntry, ...members.map((member) => memberView(world, member))],
  };
}

/**
 * Throws unless the address belongs to a user of the world or has a known name. A new member
 * starts with NEEDS_ACTION and so has to accept the calendar before its events are listed.
 */
function toMember(world: World, { email, access }: CalendarAttendeeInput): CalendarMember {
  const isKnown = world.users.has(email.toLowerCase()) || nameOf(world, email) !== '';
  if (!isKnown) throw attendeeNotFound();
  return { email, access, status: CalendarStatus.NEEDS_ACTION };
}

export function createCalendar(
  session: Session,
  input: CalendarInput,
  sync: StoredCalendar['sync'] = null,
): StoredCalendar {
  const { world, email } = session;
  // The uid must be unique among the calendars of all users, because `deleteCalendar` removes
  // events by this uid alone.
  if (world.calendars.some(({ uid }) => uid === input.uid)) {
    throw backendError('calendar already exists', 'unprocessable_entity');
  }
  const members: CalendarMember[] = [];
  for (const attendee of input.attendees ?? []) {
    try {
      members.push(toMember(world, attendee));
    } catch {
      // An attendee who can't be added doesn't stop the creation. The list is replaced rather than
      // extended: of three attendees with two unknown, one becomes a member and a single warning
      // remains.
      session.warnings = [backendError('partial update of attendees', 'unprocessable_entity')];
    }
  }
  const calendar: StoredCalendar = {
    uid: input.uid,
    title: input.title,
    description: input.description ?? '',
    type: sync ? CalendarType.LOCKED : CalendarType.PERSONAL,
    color: input.color,
    sortWeight: input.sortWeight ?? 1,
    isDefault: false,
    owner: { email, name: nameOf(world, email) },
    freebusyEnabled: input.freebusyEnabled ?? true,
    reminders: input.reminders ?? [],
    sync,
    members,
  };
  world.calendars.push(calendar);
  return calendar;
}

export function updateCalendar(session: Session, uid: UID, input: UpdateCalendarInput): StoredCalendar {
  // Null means "leave as it is", so such entries are dropped before the assignment. Values like
  // `false`, 0 and '' pass the filter and are stored.
  const changes = Object.entries(input).filter(([, value]) => value !== null);
  return Object.assign(findOwnCalendar(session, uid), Object.fromEntries(changes));
}

/** The owner removes the calendar with its events, anybody else only leaves it. */
export function deleteCalendar(session: Session, uid: UID) {
  const { world, email } = session;
  const calendar = findCalendar(session, uid);
  if (!isOwner(calendar, email)) {
    calendar.members = calendar.members.filter((member) => !isSameEmail(member.email, email));
    return;
  }
  // This comes after the branch for members, so it restricts only the owner.
  if (calendar.isDefault) throw backendError('default calendar cannot be deleted', 'unprocessable_entity');
  world.calendars = world.calendars.filter((item) => item !== calendar);
  // Events refer to their calendar by uid. Any left behind would make `calendarOf` throw.
  world.events = world.events.filter((event) => event.calendar !== uid);
}

export function appendMember(session: Session, uid: UID, input: CalendarAttendeeInput): CalendarAttendee {
  const calendar = findOwnCalendar(session, uid);
  const member = toMember(session.world, input);
  // The owner is refused like an existing member, since either would then be listed twice.
  if (isOwner(calendar, member.email) || findMember(calendar, member.email)) {
    throw backendError('attendee already exists', 'unprocessable_entity');
  }
  calendar.members.push(member);
  return memberView(session.world, member);
}

export function changeMember(
  session: Session,
  uid: UID,
  { email, access }: { email: string; access: AccessInput },
): CalendarAttendee {
  const member = findMember(findOwnCalendar(session, uid), email);
  if (!member) throw attendeeNotFound();
  // The status isn't touched, so a member who has accepted the calendar doesn't have to answer
  // again.
  member.access = access;
  return memberView(session.world, member);
}

export function deleteMember(session: Session, uid: UID, email: string): CalendarAttendee {
  const calendar = findOwnCalendar(session, uid);
  const member = findMember(calendar, email);
  if (!member) throw attendeeNotFound();
  calendar.members = calendar.members.filter((item) => item !== member);
  return memberView(session.world, member);
}

export function subscribe({ world, email }: Session, uid: UID): StoredCalendar {
  // The search covers the whole world, because the user doesn't have the calendar yet. Those
  // without an `image` are reported as not found.
  const calendar = world.calendars.find((item) => item.uid === uid && item.image);
  if (!calendar) throw calendarNotFound();
  // Subscribing again changes nothing. A new subscriber is ACCEPTED at once, with no answer
  // needed.
  if (!findMember(calendar, email)) {
    calendar.members.push({ email, access: AccessInput.READ, status: CalendarStatus.ACCEPTED });
  }
  return calendar;
}

/** Accepts or declines a shared calendar. */
export function reactCalendar(session: Session, uid: UID, reaction: CalendarReaction): StoredCalendar {
  const calendar = findCalendar(session, uid);
  const member = findMember(calendar, session.email);
  // An owner gets past `findCalendar` without being a member and has nothing to answer.
  if (!member) throw accessDenied();
  // Declining removes the member instead of storing a status, so the owner can invite the same
  // address again with `appendMember`.
  if (reaction === CalendarReaction.ACCEPT) member.status = CalendarStatus.ACCEPTED;
  else calendar.members = calendar.members.filter((item) => item !== member);
  return calendar;
}

import type {
  AccessInput,
  AttendeeRole,
  AttendeeStatus,
  CalendarStatus,
  CalendarType,
  EventAttach,
  EventLocation,
  EventSource,
  InviteMessageAttach,
  InviteMessageInfo,
  Person,
  ReminderRecord,
  UID,
  User,
} from '@quillon/calendar-api';
import type { Rule } from './recurrence';

/** A person whom the user can find and invite, and whose avatar the user can see. */
export interface WorldPerson extends Person {
  nick: string;
  position?: string;
}

export interface CalendarMember {
  email: string;
  access: AccessInput;
  status: CalendarStatus;
}

export interface StoredCalendar {
  uid: UID;
  title: string;
  description: string;
  /** The type that the owner sees. Others see a personal calendar as a shared one. */
  type: CalendarType.PERSONAL | CalendarType.HOLIDAYS | CalendarType.LOCKED;
  color: string;
  sortWeight: number;
  isDefault: boolean;
  owner: Person;
  freebusyEnabled: boolean;
  reminders: ReminderRecord[];
  sync: { URL: string } | null;
  /** Everybody who has the calendar, except for the owner. */
  members: CalendarMember[];
  /** Icon of a calendar that everybody may subscribe to. */
  image?: string;
}

export interface StoredAttendee extends Person {
  role: AttendeeRole;
  status: AttendeeStatus;
}

/** An attendee's response that applies to a series from one occurrence on. */
interface LaterAnswer {
  email: string;
  since: number;
  status: AttendeeStatus;
}

/** A single event, a series, or an exception of a series. Times are in ms. */
export interface StoredEvent {
  uid: UID;
  calendar: UID;
  /** Only set for exceptions: the original start of the occurrence that the exception replaces. */
  recurrenceID: number | null;
  from: number;
  to: number;
  fullDay: boolean;
  /** Time zone in which a series repeats at the same time of day. "UTC" for all-day events. */
  zone: string;
  recurrence: Rule | null;
  /** Occurrences of the series that were deleted. */
  deleted: number[];
  laterAnswers: LaterAnswer[];
  title: string;
  description: string;
  call: string | null;
  location: EventLocation;
  organizer: string;
  /** Including the organizer. */
  attendees: StoredAttendee[];
  reminders: ReminderRecord[];
  source: EventSource;
  phone: string | null;
  letter: InviteMessageInfo | null;
  letterAttaches: InviteMessageAttach[];
  attaches: EventAttach[];
}

export interface World {
  now(): number;
  /** Users who have signed up, by lower-case e-mail. */
  users: Map<string, User>;
  people: WorldPerson[];
  calendars: StoredCalendar[];
  events: StoredEvent[];
}

export function isSameEmail(one: string, other: string): boolean {
  return one.toLowerCase() === other.toLowerCase();
}

/** Returns the name for an e-mail, or an empty string for unknown people. */
export function nameOf(world: World, email: string): string {
  return (
    world.users.get(email.toLowerCase())?.name ??
    world.people.find((person) => isSameEmail(person.email, email))?.name ??
    ''
  );
}

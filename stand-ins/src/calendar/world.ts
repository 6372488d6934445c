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

/** Somebody whom the user can find, invite and see a picture of. */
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
  /** As its owner sees it: others see a personal calendar as a shared one. */
  type: CalendarType.PERSONAL | CalendarType.HOLIDAYS | CalendarType.LOCKED;
  color: string;
  sortWeight: number;
  isDefault: boolean;
  owner: Person;
  freebusyEnabled: boolean;
  reminders: ReminderRecord[];
  sync: { URL: string } | null;
  /** Everybody who has it besides the owner. */
  members: CalendarMember[];
  /** Icon of a calendar that everybody may subscribe to. */
  image?: string;
}

export interface StoredAttendee extends Person {
  role: AttendeeRole;
  status: AttendeeStatus;
}

/** An answer to a series that holds from one occurrence on. */
interface LaterAnswer {
  email: string;
  since: number;
  status: AttendeeStatus;
}

/** A single event, a series, or an exception of a series. Instants are milliseconds. */
export interface StoredEvent {
  uid: UID;
  calendar: UID;
  /** Set on an exception: the start that the series gives to the occurrence it replaces. */
  recurrenceID: number | null;
  from: number;
  to: number;
  fullDay: boolean;
  /** Where a series repeats at the same time of day; "UTC" for full-day events. */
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
  /** The organizer included. */
  attendees: StoredAttendee[];
  reminders: ReminderRecord[];
  source: EventSource;
  phone: string | null;
  letter: InviteMessageInfo | null;
  letterAttaches: InviteMessageAttach[] | null;
  attaches: EventAttach[];
}

export interface World {
  now(): number;
  /** Who has signed up, by e-mail. */
  users: Map<string, User>;
  people: WorldPerson[];
  calendars: StoredCalendar[];
  events: StoredEvent[];
}

export function sameEmail(one: string, other: string): boolean {
  return one.toLowerCase() === other.toLowerCase();
}

/** The name that goes with an e-mail; empty for people from outside. */
export function nameOf(world: World, email: string): string {
  return (
    world.users.get(email.toLowerCase())?.name ??
    world.people.find((person) => sameEmail(person.email, email))?.name ??
    ''
  );
}

import type {
  Access,
  AttendeeRole,
  AttendeeStatus,
  CalendarStatus,
  CalendarType,
  EventSource,
  HolidayKind,
  RecurrenceFreq,
  ReminderType,
  TutorialState,
  WeekDayName,
} from './enums';

export type UID = string;

/** An instant as ISO 8601 text. */
export type Time = string;

/** A calendar day: "2020-01-31". */
export type DateText = string;

export interface Person {
  email: string;
  name: string;
}

export interface User extends Person {
  workingDays: WeekDayName[];
  /** Times of day: "09:00". */
  workingTime: { from: string; to: string };
  /** `offset`: seconds east of UTC. */
  timezone: { name: string; offset: number };
  tutorial: TutorialState;
  features: string[];
}

export interface ReminderRecord {
  type: ReminderType;
  /** Seconds before the start. */
  interval: number;
}

/** A member of a shared calendar. */
export interface CalendarAttendee {
  user: Person;
  status: AttendeeStatus;
  access: Access;
}

export interface Calendar {
  uid: UID;
  title: string;
  description: string;
  type: CalendarType;
  /** A CSS colour. */
  color: string;
  /** Calendar lists are sorted by this. */
  sortWeight: number;
  isDefault: boolean;
  access: Access;
  status: CalendarStatus;
  freebusyEnabled: boolean;
  owner: Person;
  attendees: CalendarAttendee[];
  reminders: ReminderRecord[];
  /** The link from which an imported calendar is loaded. */
  sync: { URL: string } | null;
}

export interface PublicCalendar {
  uid: UID;
  title: string;
  color: string;
  /** File name of the calendar's icon. */
  image: string;
}

export interface Attendee {
  user: Person;
  status: AttendeeStatus;
  role: AttendeeRole;
}

export interface AttendeesConnection {
  edges: { node: Attendee; cursor: string }[];
  pageInfo: { hasNextPage: boolean };
}

export interface EventOrganizer extends Person {
  role: AttendeeRole;
  status: AttendeeStatus;
}

export interface EventLocation {
  description: string;
  geo: { latitude: number; longitude: number } | null;
}

export interface RecurrenceWeekday {
  day: WeekDayName;
  /** Week of the month, -1 for the last; 0 or null for every week. */
  offset: number | null;
}

export interface RecurrenceRule {
  freq: RecurrenceFreq;
  interval: number | null;
  weekdays: RecurrenceWeekday[] | null;
  monthdays: number[] | null;
  /** Counted from 0. */
  months: number[] | null;
  /** Number of occurrences. */
  count: number | null;
  until: Time | null;
}

/** A file in the file cloud that is attached to an event. */
export interface EventAttach {
  /** The file's public link. */
  url: string;
  filename: string;
  /** Bytes. */
  size: number;
}

/** The e-mail from which an event was created. */
export interface InviteMessageInfo {
  uidl: string;
  folderID: string;
  threadID: string;
  from: string;
  subject: string;
}

export interface InviteMessageAttach {
  path: string;
  folderID: string;
  name: string;
}

/** The calendar fields that an event contains. */
export type EventCalendar = Pick<Calendar, 'uid' | 'color' | 'type' | 'title' | 'owner'>;

/**
 * An event as read from the client's cache, which converts `from` and `to` to dates. Responses that bypass the cache
 * contain them as text.
 */
export interface Event {
  uid: UID;
  title: string;
  from: Date;
  /** An all-day event ends at 00:00 on the day after its last day. */
  to: Date;
  fullDay: boolean;
  /** The occurrence's start according to the series; null for an event that doesn't repeat. */
  recurrenceID: Time | null;
  /** The user's own response to the invitation. */
  status: AttendeeStatus;
  call: string | null;
  description: string;
  calendar: EventCalendar;
  access: Access;
  /** True for an occurrence that is generated from its series, false for one that is stored separately. */
  isVirtual: boolean;
  /** Only present in lists of events. */
  isDeleted?: boolean;
  isOrganizer: boolean;
  source: EventSource;
  customProps: { MLPhone: string | null } | null;
  location: EventLocation | null;
  organizer: EventOrganizer;
  /** Includes the organizer. */
  attendeesCount: number;
  attendeesConnection: AttendeesConnection;
  reminders: ReminderRecord[];
  recurrence: RecurrenceRule | null;
  inviteMessageInfo: InviteMessageInfo | null;
  inviteMessageAttaches: InviteMessageAttach[] | null;
  attaches: EventAttach[] | null;
}

export interface UserFreeBusy {
  /** E-mail. */
  user: string;
  freebusy: { from: Time; to: Time }[];
}

export interface Holiday {
  kind: HolidayKind;
  date: DateText;
}

export interface CallLink {
  link: string;
  expiresOn: Time | null;
}

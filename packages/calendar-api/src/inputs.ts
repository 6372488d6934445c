/*
 * These types describe the variables that callers send with operations, and they leave nothing
 * behind at run time. Types that create something require its main fields, whereas those for
 * updates make them optional, so that a change can be sent alone. Calendars are referred to by
 * their uid, not by an object as in `Event`.
 */
import type {
  AccessInput,
  AttendeeRole,
  AttendeeStatus,
  CalendarReaction,
  ReactionStatus,
  RecurrenceRange,
  TutorialState,
} from './enums';
import type { EventAttach, EventLocation, RecurrenceRule, ReminderRecord, Time, UID } from './types';

/** Dates are converted to ISO text when a request is serialized. */
export type TimeInput = Time | Date;

export interface AttendeeInput {
  email: string;
  role: AttendeeRole;
}

export interface EventInput {
  /**
   * Required, so the caller has to supply the uid of a new event.
   */
  uid: UID;
  title: string;
  description?: string;
  calendar: UID;
  call?: string;
  location?: EventLocation;
  from: TimeInput;
  to: TimeInput;
  fullDay: boolean;
  attendees?: AttendeeInput[];
  attaches?: EventAttach[];
  reminders?: ReminderRecord[];
  recurrence?: RecurrenceRule;
}

/** Identifies an event, or one occurrence of a series. */
export interface EventURI {
  uid: UID;
  calendar: UID;
  /**
   * Null for an event that doesn't repeat. Otherwise it is the occurrence's start according to the
   * series, not its `from`.
   */
  recurrenceID: Time | null;
}

/**
 * Contains no uid, so the event has to be identified separately.
 */
export interface UpdateEventInput {
  from?: TimeInput;
  to?: TimeInput;
  title?: string;
  fullDay?: boolean;
  description?: string;
  /**
   * Wrapped in an object of its own, unlike in `EventInput`, so a location can't be passed on from
   * there unchanged.
   */
  location?: { location: EventLocation };
  /**
   * The wrapper makes `{ url: null }` distinct from leaving out `call`.
   */
  call?: { url: string | null };
  attaches?: EventAttach[];
  /** Sent to the attendees together with the change. */
  comment?: string | null;
}

export interface UpdateRemindersInput {
  event: UID;
  calendar: UID;
  reminders: ReminderRecord[];
}

export interface MoveEventToCalendarInput {
  uid: UID;
  oldCalendar: UID;
  newCalendar: UID;
}

export interface UpdateEventRecurrenceInput {
  /** If null, the event stops repeating. */
  recurrence: RecurrenceRule | null;
}

export interface ReactEventWithStatusInput {
  uid: UID;
  calendar: UID;
  recurrenceID?: Time | null;
  /**
   * Accepts both enums because TypeScript doesn't treat their members as interchangeable, even
   * where the text is equal. `AttendeeStatus` also adds NEEDS_ACTION.
   */
  status: ReactionStatus | AttendeeStatus;
  comment?: string | null;
  recurrenceRange?: RecurrenceRange | null;
  setDefaultReminders?: boolean;
}

export interface DeleteEventInput {
  uid: UID;
  calendar: UID;
  recurrenceID?: Time | null;
  recurrenceRange?: RecurrenceRange | null;
  comment?: string | null;
}

export interface ComplaintEventSpamInput {
  uid: UID;
  calendar: UID;
}

export interface CalendarAttendeeInput {
  email: string;
  access: AccessInput;
}

export interface CalendarInput {
  uid: UID;
  sortWeight?: number;
  title: string;
  description?: string;
  color: string;
  freebusyEnabled?: boolean;
  reminders?: ReminderRecord[];
  attendees?: CalendarAttendeeInput[];
}

export interface UpdateCalendarInput {
  title?: string;
  description?: string;
  color?: string;
  freebusyEnabled?: boolean;
  reminders?: ReminderRecord[];
}

export interface CalendarSyncInput {
  /** The iCal link. */
  URL: string;
}

export interface ReactCalendarInput {
  uid: UID;
  status: CalendarReaction;
}

export interface UpdateUserInput {
  tutorial?: TutorialState;
}

export interface CallLinkInput {
  userEmail: string;
}

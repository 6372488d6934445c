/*
 * The schema's enumerations. Every value travels under its own name. The order of the members is the
 * schema's: code that walks all values of an enumeration shows them in it.
 */

/** The signed-in user's right on an event or a calendar: change it, answer it, or only look. */
export enum Access {
  FULL = 'FULL',
  READ = 'READ',
  WRITE = 'WRITE',
}

/** The right that a member of a shared calendar can be given. */
export enum AccessInput {
  READ = 'READ',
  WRITE = 'WRITE',
}

export enum AttendeeRole {
  REQUIRED = 'REQUIRED',
}

export enum AttendeeStatus {
  ACCEPTED = 'ACCEPTED',
  DECLINED = 'DECLINED',
  NEEDS_ACTION = 'NEEDS_ACTION',
  /** "Maybe". */
  TENTATIVE = 'TENTATIVE',
}

export enum CalendarType {
  HOLIDAYS = 'HOLIDAYS',
  PERSONAL = 'PERSONAL',
  SHARED = 'SHARED',
  /** Taken from another service: its events cannot be edited. */
  LOCKED = 'LOCKED',
}

/** Whether the user has taken up a calendar that somebody shared. */
export enum CalendarStatus {
  ACCEPTED = 'ACCEPTED',
  DECLINED = 'DECLINED',
  NEEDS_ACTION = 'NEEDS_ACTION',
}

/** The answer to a shared calendar. */
export enum CalendarReaction {
  ACCEPT = 'ACCEPT',
  DECLINE = 'DECLINE',
}

/** Where an event came from; ICS and ML events came with mail. */
export enum EventSource {
  CALDAV = 'CALDAV',
  ICS = 'ICS',
  INTRANET = 'INTRANET',
  MONITORING = 'MONITORING',
  SCHEDULE_SHARE = 'SCHEDULE_SHARE',
  SOCIAL_SYNC = 'SOCIAL_SYNC',
  TOUCH = 'TOUCH',
  WEB = 'WEB',
  ML = 'ML',
}

export enum HolidayKind {
  HOLIDAY = 'HOLIDAY',
  WORKDAY = 'WORKDAY',
}

/** The answers that a user can give to an invitation. */
export enum ReactionStatus {
  ACCEPTED = 'ACCEPTED',
  DECLINED = 'DECLINED',
  TENTATIVE = 'TENTATIVE',
}

export enum RecurrenceFreq {
  DAILY = 'DAILY',
  MONTHLY = 'MONTHLY',
  WEEKLY = 'WEEKLY',
  YEARLY = 'YEARLY',
}

/** Which occurrences of a series a change covers. */
export enum RecurrenceRange {
  ALL = 'ALL',
  /** This one and all after it. */
  FOLLOWING = 'FOLLOWING',
  ONE = 'ONE',
}

/** The same for operations that cannot split a series. */
export enum RecurrenceRangeShort {
  ALL = 'ALL',
  ONE = 'ONE',
}

export enum ReminderType {
  konvo = 'konvo',
  email = 'email',
  notify = 'notify',
  push = 'push',
  sms = 'sms',
}

export enum TutorialState {
  BALLOONS = 'BALLOONS',
  COMPLETED = 'COMPLETED',
  START_SCREEN = 'START_SCREEN',
}

export enum WeekDayName {
  FR = 'FR',
  MO = 'MO',
  SA = 'SA',
  SU = 'SU',
  TH = 'TH',
  TU = 'TU',
  WE = 'WE',
}

/** The weekday's number as `Date` counts it. */
export const WeekDayNumber = { SU: 0, MO: 1, TU: 2, WE: 3, TH: 4, FR: 5, SA: 6 } as const satisfies Record<
  WeekDayName,
  number
>;

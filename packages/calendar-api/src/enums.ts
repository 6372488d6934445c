/* The enums of the schema. Every value is sent as its name. */

/**
 * The signed-in user's access to an event or a calendar. FULL allows editing it. WRITE allows responding to an event
 * or adding events to a calendar. READ only allows viewing it.
 */
export enum Access {
  FULL = 'FULL',
  READ = 'READ',
  WRITE = 'WRITE',
}

/** The access that a member of a shared calendar can be given. */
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
  /** Imported from another service. Its events can't be edited. */
  LOCKED = 'LOCKED',
}

/** Whether the user has accepted a calendar that was shared with them. */
export enum CalendarStatus {
  ACCEPTED = 'ACCEPTED',
  DECLINED = 'DECLINED',
  NEEDS_ACTION = 'NEEDS_ACTION',
}

/** The responses that a user can give to a shared calendar. */
export enum CalendarReaction {
  ACCEPT = 'ACCEPT',
  DECLINE = 'DECLINE',
}

/** Where an event came from. ICS and ML events were created from e-mails. */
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

/** The responses that a user can give to an invitation. */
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

/** `RecurrenceRange` for operations that can't split a series. */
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

/** The number of each weekday, as returned by `Date.getDay`. */
export const WeekDayNumber = { SU: 0, MO: 1, TU: 2, WE: 3, TH: 4, FR: 5, SA: 6 } as const satisfies Record<
  WeekDayName,
  number
>;

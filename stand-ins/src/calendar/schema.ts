/*
 * Declares the API as GraphQL text, builds an executable schema from it and then gives the custom
 * scalars their conversions. Values sent by a client pass through a scalar's parse function before
 * they reach a root function, and results pass through its serialize function on the way out. The
 * scalars are changed in place on the built schema, so the calls at the end must run after
 * buildSchema, and they do so when the module is loaded. As a result, the rest of the back end
 * sees instants as numbers and calendar days as text.
 */
import { parseDateTime } from '@quillon/calendar-api';
import { buildSchema, GraphQLError, type GraphQLScalarType, Kind, type ValueNode } from 'graphql';

/**
 * The root fields are nullable on purpose of the error handling: a field that fails becomes null
 * while its siblings keep their results, whereas a failing non-null root field would wipe out all
 * data. Input types repeat output types, as with ReminderInput and ReminderRecord, because GraphQL
 * doesn't let an output type serve as input. The narrower enums make validation refuse values
 * before any function runs: RecurrenceRangeShort has no FOLLOWING, so adding an attendee to later
 * occurrences takes a split first. Attachment sizes are Float since Int ends at 2,147,483,647.
 */
const definitions = `
scalar UID
"An instant: ISO 8601 date and time with its zone, in extended or basic form."
scalar Time
"A calendar day: yyyy-MM-dd."
scalar Date
scalar Cursor

enum Access { FULL READ WRITE }
enum AccessInput { READ WRITE }
enum AttendeeRole { REQUIRED }
enum AttendeeStatus { ACCEPTED DECLINED NEEDS_ACTION TENTATIVE }
enum CalendarReaction { ACCEPT DECLINE }
enum CalendarStatus { ACCEPTED DECLINED NEEDS_ACTION }
enum CalendarType { HOLIDAYS PERSONAL SHARED LOCKED }
enum EventSource { CALDAV ICS INTRANET MONITORING SCHEDULE_SHARE SOCIAL_SYNC TOUCH WEB ML }
enum HolidayKind { HOLIDAY WORKDAY }
enum ReactionStatus { ACCEPTED DECLINED TENTATIVE }
enum RecurrenceFreq { DAILY MONTHLY WEEKLY YEARLY }
enum RecurrenceRange { ALL FOLLOWING ONE }
enum RecurrenceRangeShort { ALL ONE }
enum ReminderType { konvo email notify push sms }
enum TutorialState { BALLOONS COMPLETED START_SCREEN }
enum WeekDayName { FR MO SA SU TH TU WE }

type WorkingTime { from: String! to: String! }
type Timezone { name: String! offset: Int! }

type User {
  email: String!
  name: String
  workingDays: [WeekDayName!]
  workingTime: WorkingTime
  timezone: Timezone
  tutorial: TutorialState!
  features: [String!]
}

type Person { email: String! name: String }
type ReminderRecord { type: ReminderType! interval: Int! }
type CalendarAttendee { user: Person! status: AttendeeStatus! access: Access! }
type CalendarSync { URL: String! }

type Calendar {
  uid: UID!
  title: String
  description: String
  type: CalendarType!
  color: String!
  sortWeight: Int!
  isDefault: Boolean!
  access: Access!
  status: CalendarStatus!
  freebusyEnabled: Boolean!
  owner: Person!
  attendees: [CalendarAttendee!]
  reminders: [ReminderRecord!]
  sync: CalendarSync
}

type PublicCalendar { uid: UID! title: String! color: String! image: String! }

type PageInfo { hasNextPage: Boolean! hasPreviousPage: Boolean! }
type Attendee { user: Person! status: AttendeeStatus! role: AttendeeRole! }
type AttendeeEdge { node: Attendee! cursor: Cursor! }
type AttendeesConnection { edges: [AttendeeEdge!]! pageInfo: PageInfo! }

"The organizer, or an attendee as returned by appendAttendee and deleteAttendee."
type Participant { email: String! name: String role: AttendeeRole! status: AttendeeStatus! }

type Geo { latitude: Float! longitude: Float! }
type EventLocation { description: String geo: Geo }
type CustomProps { MLPhone: String }
type RecurrenceWeekday { day: WeekDayName! offset: Int }

type RecurrenceRule {
  freq: RecurrenceFreq!
  interval: Int
  weekdays: [RecurrenceWeekday!]
  monthdays: [Int!]
  "Counted from 0."
  months: [Int!]
  count: Int
  until: Time
}

type InviteMessageInfo { uidl: String! folderID: String! threadID: String! from: String! subject: String! }
type InviteMessageAttach { path: String! folderID: String! name: String! }
type EventAttach { url: String! filename: String! size: Float! }

type Event {
  uid: UID!
  title: String
  from: Time!
  to: Time!
  fullDay: Boolean!
  recurrenceID: Time
  status: AttendeeStatus!
  call: String
  description: String
  calendar: Calendar!
  access: Access!
  isVirtual: Boolean!
  isDeleted: Boolean!
  isOrganizer: Boolean!
  source: EventSource!
  customProps: CustomProps
  location: EventLocation
  organizer: Participant!
  attendeesCount: Int!
  attendeesConnection(first: Int, after: Cursor): AttendeesConnection!
  reminders: [ReminderRecord!]
  recurrence: RecurrenceRule
  inviteMessageInfo: InviteMessageInfo
  inviteMessageAttaches: [InviteMessageAttach!]
  attaches: [EventAttach!]
}

type EventEdge { node: Event! cursor: Cursor! }
type EventsConnection { edges: [EventEdge!]! pageInfo: PageInfo! }
type InboxEvents { hasEvents: Boolean! connection(first: Int): EventsConnection! }
type Inbox { events: InboxEvents! }

type BusyInterval { from: Time! to: Time! }
type UserFreeBusy { user: String! freebusy: [BusyInterval!] }
type Holiday { kind: HolidayKind! date: Date! }
type CallLink { link: String! expiresOn: Time }
type SpamComplaint { uid: UID! calendar: UID! }

type Query {
  user: User
  calendars(onlyAccepted: Boolean = true): [Calendar!]
  calendar(uid: UID!): Calendar
  publicCalendars: [PublicCalendar!]
  event(eventUID: UID!, calendarUID: UID!, recurrentID: Time): Event
  events(from: Time!, to: Time!, calendars: [UID!], buildVirtual: Boolean = false): [Event!]
  inbox: Inbox
  freebusy(
    from: Time!
    to: Time!
    forUsers: [String!]!
    excludeUID: UID
    excludeRecurrenceDate: Time
  ): [UserFreeBusy!]
  "One list for each event, in their order."
  intersectingEvents(onlyTimeReserved: Boolean!, events: [EventURI!]!): [[Event!]!]
  holidays(from: Date!, to: Date!): [Holiday!]
  checkValidityForExternalCalendarURL(url: String!): Boolean
}

input UpdateUserInput { tutorial: TutorialState }
input ReminderInput { type: ReminderType! interval: Int! }
input GeoInput { latitude: Float! longitude: Float! }
input EventLocationInput { description: String geo: GeoInput }
input RecurrenceWeekdayInput { day: WeekDayName! offset: Int }

input RecurrenceRuleInput {
  freq: RecurrenceFreq!
  interval: Int
  weekdays: [RecurrenceWeekdayInput!]
  monthdays: [Int!]
  months: [Int!]
  count: Int
  until: Time
}

input AttendeeInput { email: String! role: AttendeeRole! }
input EventAttachInput { url: String! filename: String! size: Float! }

input EventInput {
  uid: UID!
  title: String!
  description: String
  calendar: UID!
  call: String
  location: EventLocationInput
  from: Time!
  to: Time!
  fullDay: Boolean!
  attendees: [AttendeeInput!]
  attaches: [EventAttachInput!]
  reminders: [ReminderInput!]
  recurrence: RecurrenceRuleInput
}

input EventURI { uid: UID! calendar: UID! recurrenceID: Time }
input UpdateEventLocationInput { location: EventLocationInput! }
input UpdateEventCallInput { url: String }

input UpdateEventInput {
  from: Time
  to: Time
  title: String
  fullDay: Boolean
  description: String
  location: UpdateEventLocationInput
  call: UpdateEventCallInput
  attaches: [EventAttachInput!]
  comment: String
}

input UpdateRemindersInput { event: UID! calendar: UID! reminders: [ReminderInput!]! }
input MoveEventToCalendarInput { uid: UID! oldCalendar: UID! newCalendar: UID! }
input UpdateEventRecurrenceInput { recurrence: RecurrenceRuleInput }
input AppendAttendeeInput { attendee: AttendeeInput! }
input DeleteAttendeeInput { attendee: String! }

input ReactEventWithStatusInput {
  uid: UID!
  calendar: UID!
  recurrenceID: Time
  status: ReactionStatus!
  comment: String
  recurrenceRange: RecurrenceRange
  setDefaultReminders: Boolean
}

input DeleteEventInput {
  uid: UID!
  calendar: UID!
  recurrenceID: Time
  recurrenceRange: RecurrenceRange
  comment: String
}

input ComplaintEventSpamInput { uid: UID! calendar: UID! }
input CalendarAttendeeInput { email: String! access: AccessInput! }

input CalendarInput {
  uid: UID!
  sortWeight: Int
  title: String!
  description: String
  color: String!
  freebusyEnabled: Boolean
  reminders: [ReminderInput!]
  attendees: [CalendarAttendeeInput!]
}

input UpdateCalendarInput {
  title: String
  description: String
  color: String
  freebusyEnabled: Boolean
  reminders: [ReminderInput!]
}

input CalendarSyncInput { URL: String! }
input ReactCalendarInput { uid: UID! status: CalendarReaction! }
input CallLinkInput { userEmail: String! }

"Root fields may fail one by one: what succeeded is kept and stands beside the errors."
type Mutation {
  createUser: User
  updateUser(update: UpdateUserInput!): User

  createCalendar(calendar: CalendarInput!): Calendar
  createSyncedCalendar(sync: CalendarSyncInput!, calendar: CalendarInput!): Calendar
  updateCalendar(uid: UID!, calendar: UpdateCalendarInput!): Calendar
  deleteCalendar(uid: String!): Boolean
  appendCalendarAttendee(uid: UID!, attendee: CalendarAttendeeInput!): CalendarAttendee
  changeCalendarAttendee(uid: UID!, attendee: CalendarAttendeeInput!): CalendarAttendee
  deleteCalendarAttendee(uid: UID!, attendee: String!): CalendarAttendee
  subscribeToPublicCalendar(uid: UID!): Calendar
  reactCalendar(input: ReactCalendarInput!): Calendar

  createEvent(event: EventInput!): Event
  createOverride(uri: EventURI!): Event
  splitFromFollowing(uri: EventURI!, newUID: UID!): Event
  appendAttendee(uri: EventURI!, input: AppendAttendeeInput!, recurrenceRange: RecurrenceRangeShort): Participant
  deleteAttendee(uri: EventURI!, input: DeleteAttendeeInput!, recurrenceRange: RecurrenceRangeShort): Participant
  updateReminders(input: UpdateRemindersInput!): [ReminderRecord!]
  updateEvent(uri: EventURI!, recurrenceRange: RecurrenceRange, event: UpdateEventInput!): Event
  updateEventRecurrence(uri: EventURI!, input: UpdateEventRecurrenceInput!): Event
  moveEventToCalendar(input: MoveEventToCalendarInput!): Event
  reactEvent(input: ReactEventWithStatusInput!): Event
  deleteEvent(event: DeleteEventInput!): Event
  complaintSpam(input: ComplaintEventSpamInput!): SpamComplaint
  createCallLink(input: CallLinkInput!): CallLink
}
`;

/**
 * Parses the text while the module loads, so a syntax error or an unknown type name in the
 * definitions throws on import. Scalars built from text merely pass values through, which is why
 * they get their own conversions below.
 */
export const schema = buildSchema(definitions);

/**
 * Replaces the conversions of one scalar on the shared schema object, which affects every field
 * and argument of that type. The parse function can rely on getting a string, and whatever it
 * returns is what the root functions receive. Without a serialize function, results go out
 * unchanged.
 */
function defineScalar(
  name: string,
  parse: (text: string) => unknown,
  serialize: (value: unknown) => unknown = (value) => value,
) {
  // The name must occur in the definitions. For an unknown one getType returns undefined, which
  // the cast hides, and the first assignment below then throws while the module loads.
  const type = schema.getType(name) as GraphQLScalarType;
  const read = (value: unknown) => {
    // Numbers are refused, too: a client can't send a Time as milliseconds, although the back end
    // keeps it that way.
    if (typeof value !== 'string') throw new GraphQLError(`${name} cannot represent a value that is no text`);
    return parse(value);
  };
  // graphql-js calls parseValue for values sent as variables and parseLiteral for values written
  // into the query text. Both go through the same function, so they obey the same rules.
  type.parseValue = read;
  // Literals of another kind, such as the number in uid: 5, become undefined and so fail the check
  // for text. Their own text isn't passed on, or 5 would be accepted as "5".
  type.parseLiteral = (node: ValueNode) => read(node.kind === Kind.STRING ? node.value : undefined);
  type.serialize = serialize;
}

// The text is kept exactly as sent, including its case. Refusing an empty one here spares the root
// functions that check.
defineScalar('UID', (text) => {
  if (text === '') throw new GraphQLError('UID cannot be empty');
  return text;
});

// Cursors stay opaque at this point: any text is accepted, and it is left to the paging code to
// make sense of it.
defineScalar('Cursor', (text) => text);

/** Inside the back end, times are numbers of milliseconds. */
defineScalar(
  'Time',
  (text) => {
    // Gives milliseconds since 1970, or NaN for text that can't be read. For example,
    // 2021-03-01T07:00:00Z becomes 1614582000000.
    const time = parseDateTime(text).getTime();
    // Accepts Z or an offset such as +03, +0300 or +03:00 at the end. The sign has to come after
    // the T, so the hyphens within 2021-03-03 can't pass for an offset, and a bare date is refused
    // along with 2021-03-03T07:00:00.
    const hasZone = /T.*(Z|[+-]\d\d(:?\d\d)?)$/.test(text);
    // Both checks are needed. The pattern looks only at the T and the ending and would let
    // nonsense such as "TZ" pass, while a readable time without a zone doesn't name one instant.
    if (Number.isNaN(time) || !hasZone) {
      throw new GraphQLError(`Time cannot represent "${text}": a date and time with its zone is expected`);
    }
    // The way back is handled by the function below: a number leaves as ISO text with
    // milliseconds, such as 2021-03-01T07:00:00.000Z. Anything else passes unchanged, which lets
    // the back end return a time that is already text, for instance a recurrence ID in the basic
    // form 20210303T060000Z.
    return time;
  },
  (value) => (typeof value === 'number' ? new Date(value).toISOString() : value),
);

// The pattern fixes the shape, and the parser is asked as well because digits in the right places
// needn't form a date, as in 2021-13-45.
defineScalar('Date', (text) => {
  if (!/^\d{4}-\d\d-\d\d$/.test(text) || Number.isNaN(parseDateTime(text).getTime())) {
    throw new GraphQLError(`Date cannot represent "${text}": yyyy-MM-dd is expected`);
  }
  // The day stays text instead of becoming a number. It has no zone, so turning it into an instant
  // could shift it to a neighbouring day.
  return text;
});

/*
 * Holds the functions behind the root fields of the GraphQL schema, grouped into queries, calendar
 * changes and event changes and merged into one object. A field's function takes the field's
 * arguments first and the session second, the order in which graphql-js calls functions that it
 * finds on a root value. Most of the work is handed to the calendar and event modules, and the
 * session carries the user and the shared world that they read and change. Calendars and events
 * found by queries are turned into views before they are returned, so that the fields of the
 * schema can be read from them.
 */
import {
  type AttendeeInput,
  type CalendarAttendeeInput,
  type CalendarInput,
  type CalendarSyncInput,
  type ComplaintEventSpamInput,
  MILLISEC_IN_DAY,
  type MoveEventToCalendarInput,
  type ReactCalendarInput,
  type RecurrenceRange,
  type UID,
  type UpdateCalendarInput,
  type UpdateRemindersInput,
  type UpdateUserInput,
} from '@quillon/calendar-api';
import { backendError } from './backendError';
import * as calendars from './calendars';
import * as events from './events';
import { eventView, paginate } from './eventView';
import { checkExternalCalendar, importEvents } from './externalCalendar';
import { type FreebusyRequest, findIntersectingEvents, freebusy } from './freebusy';
import { uidOf } from './hash';
import { holidaysBetween } from './holidays';
import type { Rule } from './recurrence';
import type { Address } from './series';
import type { Session } from './session';
import { signUp } from './signUp';
import { nameOf } from './world';
import { fromWall, toWall } from './zone';

type Range = RecurrenceRange | null;

/**
 * Finds the instant of the user's last local midnight. The clock is turned into local wall time,
 * the part beyond a whole day is cut off, and the result is turned back. At 08:00 UTC on 1 March
 * in Moscow the wall time is 11:00, so 11 hours are cut off and the result is 21:00 UTC on 28
 * February. Cutting without the two conversions would give midnight in UTC.
 */
function startOfToday({ world, user }: Session): number {
  const zone = user().timezone.name;
  const now = toWall(world.now(), zone);
  return fromWall(now - (now % MILLISEC_IN_DAY), zone);
}

const queries = {
  user: (_: object, session: Session) => session.user(),

  calendars: ({ onlyAccepted }: { onlyAccepted: boolean }, session: Session) =>
    calendars.calendarsOf(session, onlyAccepted).map((calendar) => calendars.calendarView(session, calendar)),

  calendar: ({ uid }: { uid: UID }, session: Session) =>
    calendars.calendarView(session, calendars.findCalendar(session, uid)),

  // The records go out without a view. Those lacking an image must be left out, because the schema
  // declares the image of a public calendar as non-null.
  publicCalendars: (_: object, { world }: Session) => world.calendars.filter(({ image }) => image),

  event(
    { eventUID, calendarUID, recurrentID }: { eventUID: UID; calendarUID: UID; recurrentID?: number | null },
    session: Session,
  ) {
    // The query calls the argument recurrentID, while addresses elsewhere use recurrenceID, so it
    // is renamed here.
    const address = { uid: eventUID, calendar: calendarUID, recurrenceID: recurrentID };
    return eventView(session, events.findEvent(session, address));
  },

  events(
    { buildVirtual, ...range }: { from: number; to: number; calendars?: UID[]; buildVirtual: boolean },
    session: Session,
  ) {
    // Views are built before the filter because isVirtual is read from the view. With buildVirtual
    // false, which is the schema's default, virtual occurrences are dropped.
    const views = events.eventsBetween(session, range).map((item) => eventView(session, item));
    return buildVirtual ? views : views.filter(({ isVirtual }) => !isVirtual);
  },

  inbox(_: object, session: Session) {
    // Today begins at midnight in the user's time zone, so the limit differs between users at the
    // same moment.
    const invitations = events.findInvitations(session, startOfToday(session));
    return {
      events: {
        hasEvents: invitations.length > 0,
        // Being a function, this runs only if the query selects the connection. A query for
        // hasEvents alone builds no views.
        connection: ({ first }: { first?: number | null }) =>
          paginate(
            invitations.map((item) => eventView(session, item)),
            first,
          ),
      },
    };
  },

  // The outer map keeps one inner list for each address, in the order of the request, which lets a
  // client match results to events by position.
  intersectingEvents: (
    { events: addresses, onlyTimeReserved }: { events: Address[]; onlyTimeReserved: boolean },
    session: Session,
  ) =>
    addresses.map((address) =>
      findIntersectingEvents(session, address, onlyTimeReserved).map((item) => eventView(session, item)),
    ),

  freebusy: (request: FreebusyRequest, session: Session) => freebusy(session, request),

  holidays: ({ from, to }: { from: string; to: string }) => holidaysBetween(from, to),

  // The result of the check is ignored and false is never returned, so a URL can be turned down
  // only by an error that the check throws.
  checkValidityForExternalCalendarURL({ url }: { url: string }, session: Session) {
    checkExternalCalendar(session, url);
    return true;
  },
};

const calendarMutations = {
  createCalendar: ({ calendar }: { calendar: CalendarInput }, session: Session) =>
    calendars.calendarView(session, calendars.createCalendar(session, calendar)),

  createSyncedCalendar(
    { sync, calendar }: { sync: CalendarSyncInput; calendar: CalendarInput },
    session: Session,
  ) {
    // The check comes before anything is created, so an error from it leaves no calendar behind.
    // The import needs the created calendar, and the view is built last, after the import.
    checkExternalCalendar(session, sync.URL);
    const created = calendars.createCalendar(session, calendar, sync);
    importEvents(session, created);
    return calendars.calendarView(session, created);
  },

  updateCalendar: ({ uid, calendar }: { uid: UID; calendar: UpdateCalendarInput }, session: Session) =>
    calendars.calendarView(session, calendars.updateCalendar(session, uid, calendar)),

  deleteCalendar({ uid }: { uid: UID }, session: Session) {
    calendars.deleteCalendar(session, uid);
    return true;
  },

  // The member functions return their result without calendarView, because these fields have the
  // type CalendarAttendee and not Calendar.
  appendCalendarAttendee: (
    { uid, attendee }: { uid: UID; attendee: CalendarAttendeeInput },
    session: Session,
  ) => calendars.appendMember(session, uid, attendee),

  changeCalendarAttendee: (
    { uid, attendee }: { uid: UID; attendee: CalendarAttendeeInput },
    session: Session,
  ) => calendars.changeMember(session, uid, attendee),

  deleteCalendarAttendee: ({ uid, attendee }: { uid: UID; attendee: string }, session: Session) =>
    calendars.deleteMember(session, uid, attendee),

  subscribeToPublicCalendar: ({ uid }: { uid: UID }, session: Session) =>
    calendars.calendarView(session, calendars.subscribe(session, uid)),

  reactCalendar: ({ input }: { input: ReactCalendarInput }, session: Session) =>
    calendars.calendarView(session, calendars.reactCalendar(session, input.uid, input.status)),
};

/**
 * Results are passed on as they come, without eventView, so the functions of the events module
 * have to return objects that already offer the fields of the schema's types.
 */
const eventMutations = {
  createEvent: ({ event }: { event: events.NewEvent }, session: Session) =>
    events.createEvent(session, event),

  createOverride: ({ uri }: { uri: Address }, session: Session) => events.overrideEvent(session, uri),

  splitFromFollowing: ({ uri, newUID }: { uri: Address; newUID: UID }, session: Session) =>
    events.splitEvent(session, uri, newUID),

  appendAttendee: (
    {
      uri,
      input,
      recurrenceRange,
    }: { uri: Address; input: { attendee: AttendeeInput }; recurrenceRange?: Range },
    session: Session,
  ) => events.appendAttendee(session, uri, input.attendee, recurrenceRange),

  deleteAttendee: (
    { uri, input, recurrenceRange }: { uri: Address; input: { attendee: string }; recurrenceRange?: Range },
    session: Session,
  ) => events.deleteAttendee(session, uri, input.attendee, recurrenceRange),

  updateReminders: ({ input }: { input: UpdateRemindersInput }, session: Session) =>
    events.updateReminders(session, input),

  updateEvent: (
    { uri, recurrenceRange, event }: { uri: Address; recurrenceRange?: Range; event: events.EventChange },
    session: Session,
  ) => events.updateEvent(session, uri, recurrenceRange, event),

  // A missing recurrence and an explicit null both arrive as null, which turns a series into a
  // single event.
  updateEventRecurrence: (
    { uri, input }: { uri: Address; input: { recurrence?: Rule | null } },
    session: Session,
  ) => events.updateRecurrence(session, uri, input.recurrence ?? null),

  moveEventToCalendar: ({ input }: { input: MoveEventToCalendarInput }, session: Session) =>
    events.moveToCalendar(session, input),

  reactEvent: ({ input }: { input: events.Reaction }, session: Session) => events.reactEvent(session, input),

  deleteEvent: ({ event }: { event: events.Deletion }, session: Session) =>
    events.deleteEvent(session, event),

  complaintSpam: ({ input }: { input: ComplaintEventSpamInput }, session: Session) =>
    events.complainOfSpam(session, input),
};

/** The root fields of queries and mutations. */
export const root = {
  ...queries,
  ...calendarMutations,
  ...eventMutations,

  // Users are looked up by the lower-case address, so one that differs from an existing address
  // only in case is refused as well. The session's user() isn't called, since the user is about to
  // be created here.
  createUser(_: object, { world, email }: Session) {
    if (world.users.has(email.toLowerCase())) {
      throw backendError('user already exists', 'unprocessable_entity');
    }
    return signUp(world, { email, name: nameOf(world, email) });
  },

  // Changes the session's user in place and returns that same object. Fields missing from the
  // update keep their values.
  updateUser: ({ update }: { update: UpdateUserInput }, session: Session) =>
    Object.assign(session.user(), update),

  // The random number gives two calls for the same address different rooms. The link expires 30
  // days after the world's clock, which may differ from the system clock.
  createCallLink({ input }: { input: { userEmail: string } }, { world }: Session) {
    const room = uidOf(`${input.userEmail} ${Math.random()}`).toLowerCase();
    return {
      link: `https://teams.example.com/call/${room}`,
      expiresOn: world.now() + 30 * MILLISEC_IN_DAY,
    };
  },
};

/*
 * Shows stored events as one user sees them and decides what that user may do with them.
 * `eventView` joins an occurrence with its calendar, the user's own status and the user's access.
 * Access starts from `accessTo` for the calendar and is then narrowed by who organizes the event.
 * `requireAccess` turns the same result into an error for callers that are about to change
 * something.
 */
import { Access, AttendeeStatus } from '@quillon/calendar-api';
import { accessDenied, eventNotFound } from './backendError';
import { accessTo, calendarView, isOwner } from './calendars';
import type { Occurrence } from './series';
import type { Session } from './session';
import { isSameEmail, type StoredAttendee, type StoredCalendar, type StoredEvent } from './world';

const DEFAULT_PAGE = 100;

/** Returns one page of a list. An item's cursor is its index. */
export function paginate<Node>(nodes: Node[], first: number | null | undefined, after?: string | null) {
  // For ten nodes, `first` 3 and `after` '4', the page holds the indexes 5 to 7, and `hasNextPage`
  // is true because 8 < 10.
  const start = after ? Number(after) + 1 : 0;
  // A negative `first` gives an empty page. Without `Math.max`, `slice` could count from the end
  // of the list. Zero isn't replaced by the default and also gives no edges.
  const end = start + Math.max(0, first ?? DEFAULT_PAGE);
  return {
    edges: nodes.slice(start, end).map((node, index) => ({ node, cursor: String(start + index) })),
    pageInfo: { hasNextPage: end < nodes.length, hasPreviousPage: start > 0 },
  };
}

function statusIn({ event, recurrenceID }: Occurrence, attendee: StoredAttendee): AttendeeStatus {
  // The last matching answer in the list wins. With answers since 100 and then since 300, an
  // occurrence at 200 takes the first and one at 300 the second. One at 50 falls back to the
  // attendee's own status.
  const later = event.laterAnswers.findLast(
    ({ email, since }) => isSameEmail(email, attendee.email) && since <= (recurrenceID ?? event.from),
  );
  return later?.status ?? attendee.status;
}

/** Returns the user's own status. Events without an invitation for the user count as accepted. */
export function ownStatus({ email }: Session, occurrence: Occurrence): AttendeeStatus {
  const own = occurrence.event.attendees.find((attendee) => isSameEmail(attendee.email, email));
  return own ? statusIn(occurrence, own) : AttendeeStatus.ACCEPTED;
}

export function calendarOf({ world }: Session, event: StoredEvent): StoredCalendar {
  const calendar = world.calendars.find(({ uid }) => uid === event.calendar);
  // An event whose calendar is gone is treated as missing itself.
  if (!calendar) throw eventNotFound(event.uid);
  return calendar;
}

/** Returns the user's access: FULL for events that they can edit, WRITE for invitations, READ for all others. */
export function accessToEvent(session: Session, event: StoredEvent): Access {
  const calendar = calendarOf(session, event);
  const access = accessTo(calendar, session.email);
  if (!access || access === Access.READ) return Access.READ;
  const isOrganizer = isSameEmail(event.organizer, session.email);
  // An owner who isn't the organizer has been invited and gets WRITE. Members with more than READ
  // get FULL, whoever the organizer is.
  return isOrganizer || !isOwner(calendar, session.email) ? Access.FULL : Access.WRITE;
}

export function requireAccess(session: Session, event: StoredEvent, needed: Access.FULL | Access.WRITE) {
  const access = accessToEvent(session, event);
  if (access === Access.READ || (needed === Access.FULL && access !== Access.FULL)) throw accessDenied();
}

/** Formats a time in the basic format of ISO 8601, which the back end uses for `recurrenceID`. */
function shortTime(time: number | null): string | null {
  // For example, 2021-03-05T10:00:00.000Z becomes 20210305T100000Z.
  return time === null ? null : new Date(time).toISOString().replace(/[-:]|\.\d+/g, '');
}

export function toParticipant({ email, name, role, status }: StoredAttendee) {
  return { email, name, role, status };
}

/** Converts an occurrence to the schema's event, as seen by the user. */
export function eventView(session: Session, occurrence: Occurrence) {
  const { event, series, recurrenceID, from, to } = occurrence;
  const organizer = event.attendees.find(({ email }) => isSameEmail(email, event.organizer));
  return {
    uid: event.uid,
    title: event.title,
    from,
    to,
    fullDay: event.fullDay,
    recurrenceID: shortTime(recurrenceID),
    status: ownStatus(session, occurrence),
    call: event.call,
    description: event.description,
    calendar: calendarView(session, calendarOf(session, event)),
    access: accessToEvent(session, event),
    isVirtual: series !== null && event === series,
    isDeleted: false,
    isOrganizer: isSameEmail(event.organizer, session.email),
    source: event.source,
    customProps: event.phone ? { MLPhone: event.phone } : null,
    location: event.location,
    organizer: organizer && toParticipant(organizer),
    attendeesCount: event.attendees.length,
    // As a function, this field receives its paging arguments from GraphQL's default resolver and
    // is computed only if a query asks for it.
    attendeesConnection: ({ first, after }: { first?: number | null; after?: string | null }) =>
      paginate(
        event.attendees.map((attendee) => ({
          user: { email: attendee.email, name: attendee.name },
          role: attendee.role,
          status: statusIn(occurrence, attendee),
        })),
        first,
        after,
      ),
    reminders: event.reminders,
    recurrence: (series ?? event).recurrence,
    inviteMessageInfo: event.letter,
    inviteMessageAttaches: event.letterAttaches,
    attaches: event.attaches,
  };
}

import type { ApolloCache } from '@apollo/client/cache';
import {
  type EventOrganizer,
  type EventURI,
  parseDateTime,
  RecurrenceRange,
  type Time,
  type TimeInput,
} from '@quillon/calendar-api';
import { differenceInMinutes } from 'date-fns';
import {
  type CachedEvent,
  changeStoredEvents,
  toCalendarReference,
} from '../../common/graphql/changeStoredEvents';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { isStoredDay } from '../../helpers/events/fullDay';
import { toSavedRecurrence } from '../../helpers/recurrence/toSavedRecurrence';
import { toEventInput, type UpdateEventData, type UpdateEventRequest } from './buildEventUpdate';
import { getUpdateInterval, isInUpdateInterval } from './useUpdatedEventIntervals';

const toTime = (date: TimeInput | number): Time => new Date(date).toISOString();
const toTimestamp = (time: Time | null): number => (time ? parseDateTime(time).getTime() : 0);

/**
 * Returns the start of an occurrence after another one of its series has moved. All-day events move in UTC, others in
 * local time, because the clocks may have changed between the two occurrences.
 */
export function shiftStart(start: Time, from: Time | null, to: Time | null): Time {
  // Recalculating an unchanged time could change it: if the clock shows it twice, the result is the first of the two.
  if (!from || !to || toTimestamp(from) === toTimestamp(to)) return start;
  const [date, old, next] = [parseDateTime(start), parseDateTime(from), parseDateTime(to)];
  if (isStoredDay(old) && isStoredDay(next)) return toTime(date.getTime() + next.getTime() - old.getTime());
  const clockChange = next.getTimezoneOffset() - old.getTimezoneOffset();
  return toTime(date.setMinutes(date.getMinutes() + differenceInMinutes(next, old) - clockChange));
}

/** The attendees without those who were removed, and with those whom the server has added. */
function changeAttendees(
  { attendeesConnection, attendeesCount = 0 }: CachedEvent,
  removedEmails: readonly string[],
  added: readonly EventOrganizer[],
): Partial<CachedEvent> {
  if (!attendeesConnection) return {};
  const { edges } = attendeesConnection;
  const staying = edges.filter(
    ({ node }) => !removedEmails.some((removed) => isSameEmail(removed, node.user.email)),
  );
  // New attendees get the last cursor of the server, so that the next page of a long list begins at the right place.
  const cursor = edges.at(-1)?.cursor ?? '';
  const joining = added
    .filter(({ email }) => !staying.some(({ node }) => isSameEmail(node.user.email, email)))
    .map(({ email, name, role, status }) => ({ node: { user: { email, name }, role, status }, cursor }));
  return {
    attendeesConnection: { ...attendeesConnection, edges: [...staying, ...joining] },
    attendeesCount: attendeesCount + staying.length + joining.length - edges.length,
  };
}

/** Maps the old address of an event to its new one. */
export type EventMove = (address: EventURI) => EventURI;

export interface EventUpdateOutcome {
  /** The new address of the event, or of the occurrence that was open. */
  address: EventURI;
  /** The attendees that the server has added. */
  added?: readonly EventOrganizer[];
}

/** Reads the outcome of a save from its response. */
export function getOutcome(request: UpdateEventRequest, response: UpdateEventData): EventUpdateOutcome {
  const { uri, recurrence, recurrenceRange } = request;
  const { split, event, calendar } = response;
  // A response without a `recurrenceID` describes the series, whose start may be that of another occurrence. So the new
  // start is read from the request.
  const from = recurrenceRange !== RecurrenceRange.ONE && toEventInput(request)?.from;
  const start = from ? toTime(from) : null;
  const moved = event?.recurrenceID ?? (uri.recurrenceID && start);
  // The response to a new rule contains the address of the first occurrence, which may not be the open one.
  const occurrence =
    moved ?? uri.recurrenceID ?? response.recurrence?.recurrenceID ?? (recurrence ? start : null);
  return {
    address: {
      uid: (calendar ?? split ?? uri).uid,
      calendar: calendar?.calendar.uid ?? uri.calendar,
      recurrenceID: recurrence === null ? null : occurrence,
    },
    // The server may respond with null, for example if somebody else has invited the attendee in the meantime.
    added: Object.entries(response)
      .filter(([field, attendee]) => field.startsWith('appendAttendee') && attendee)
      .map(([, attendee]) => attendee as EventOrganizer),
  };
}

/**
 * Updates a saved event in the cache. Otherwise, a user who opens the event before the ranges are reloaded would see
 * and save its old state, or request it at its old address. Returns the function that maps old addresses to new ones,
 * for components that have the event open.
 */
export function storeEventUpdate(
  cache: ApolloCache,
  request: UpdateEventRequest,
  { address, added = [] }: EventUpdateOutcome,
): EventMove {
  const { uri, reminders, recurrence, deletedAttendees = [] } = request;
  const recurrenceRange = request.recurrenceRange ?? RecurrenceRange.ALL;
  const interval = getUpdateInterval({ uri, recurrenceRange });
  const { from, to, fullDay, location, call, comment, ...others } = toEventInput(request) ?? {};
  const content: Partial<CachedEvent> = {
    ...others,
    ...(location && { location: location.location }),
    ...(call && { call: call.url }),
  };
  const dates = from && to && { from: toTime(from), to: toTime(to), fullDay };
  const start = toTimestamp(uri.recurrenceID);
  /** Whether an address is that of the open event. A series that stops repeating becomes the open occurrence. */
  const isOpened = ({ recurrenceID }: Pick<EventURI, 'recurrenceID'>) =>
    toTimestamp(recurrenceID) === start || (recurrence === null && !recurrenceID);

  /** Returns the new address of the event or of another occurrence of its series. */
  function move(old: EventURI): EventURI {
    if (old.uid !== uri.uid || old.calendar !== uri.calendar) return old;
    if (!isInUpdateInterval(interval, old.recurrenceID)) {
      // A series moves to another calendar as a whole, but after a split, the old series stays in its calendar.
      return address.uid === uri.uid ? { ...old, calendar: address.calendar } : old;
    }
    if (isOpened(old)) return address;
    if (recurrence === null) return old;
    return {
      ...address,
      recurrenceID: old.recurrenceID && shiftStart(old.recurrenceID, uri.recurrenceID, address.recurrenceID),
    };
  }

  /**
   * Returns the changes of the series or of another occurrence. Separately stored occurrences don't change, unless the
   * series stops repeating.
   */
  function getSeriesChanges(event: CachedEvent, recurrenceID: Time | null): Partial<CachedEvent> {
    if (recurrence === null) return { isDeleted: true };
    const { isVirtual, from: seriesStart = null } = event;
    // The series only gets the new dates if it still begins with the open occurrence: a response may have updated it.
    if (!event.recurrenceID) return { ...content, ...(toTimestamp(seriesStart) === start && dates) };
    if (!isVirtual) return {};
    if (!dates) return content;
    const from = toTimestamp(recurrenceID);
    const length = toTimestamp(dates.to) - toTimestamp(dates.from);
    return { ...content, from: toTime(from), to: toTime(from + length), fullDay };
  }

  changeStoredEvents(cache, uri, (event) => {
    const { uid, calendar, recurrenceID } = move({ ...uri, recurrenceID: event.recurrenceID });
    return {
      ...event,
      ...(reminders && { reminders }),
      ...(isInUpdateInterval(interval, event.recurrenceID) && {
        ...changeAttendees(event, deletedAttendees, added),
        ...(recurrence !== undefined && {
          recurrence: recurrence && toSavedRecurrence(recurrence),
          isVirtual: recurrence !== null,
        }),
        ...(isOpened(event) ? { ...content, ...dates } : getSeriesChanges(event, recurrenceID)),
        ...(recurrenceRange === RecurrenceRange.ONE && { isVirtual: false }),
      }),
      uid,
      calendar: toCalendarReference(cache, calendar),
      recurrenceID,
    };
  });
  return move;
}

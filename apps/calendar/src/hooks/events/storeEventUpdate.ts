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
import { isStoredDay } from '../../helpers/events/fullDay';
import { toSavedRecurrence } from '../../helpers/recurrence/toSavedRecurrence';
import { toEventInput, type UpdateEventData, type UpdateEventRequest } from './buildEventUpdate';
import { getUpdateInterval, isInUpdateInterval } from './useUpdatedEventIntervals';

const toTime = (date: TimeInput | number): Time => new Date(date).toISOString();
const toTimestamp = (time: Time | null): number => (time ? parseDateTime(time).getTime() : 0);

/**
 * The start of an occurrence after another one of its series has moved. Full days keep to UTC, and all else to the
 * clock, which may have changed between the two.
 */
export function shiftStart(start: Time, from: Time | null, to: Time | null): Time {
  // A time that the clock shows twice would become the first of the two.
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
  const staying = edges.filter(({ node }) => !removedEmails.includes(node.user.email));
  // The next page of a long list begins after the last one whom the server has named.
  const cursor = edges.at(-1)?.cursor ?? '';
  const joining = added
    .filter(({ email }) => !staying.some(({ node }) => node.user.email === email))
    .map(({ email, name, role, status }) => ({ node: { user: { email, name }, role, status }, cursor }));
  return {
    attendeesConnection: { ...attendeesConnection, edges: [...staying, ...joining] },
    attendeesCount: attendeesCount + staying.length + joining.length - edges.length,
  };
}

/** Leads from where an event was to where it is afterwards. */
export type EventMove = (address: EventURI) => EventURI;

export interface EventUpdateOutcome {
  /** Where the event, or the occurrence that was open, is to be found now. */
  address: EventURI;
  /** Whom the server has invited. */
  added?: readonly EventOrganizer[];
}

/** What the answer to a save tells of the event. */
export function getOutcome(
  { uri, recurrence }: UpdateEventRequest,
  answer: UpdateEventData,
): EventUpdateOutcome {
  const { split, event, calendar } = answer;
  // A rule is answered with the first occurrence, which need not be the open one.
  const moved = event?.recurrenceID ?? (uri.recurrenceID && event?.from);
  const occurrence = moved ?? uri.recurrenceID ?? answer.recurrence?.recurrenceID ?? null;
  return {
    address: {
      uid: (calendar ?? split ?? uri).uid,
      calendar: calendar?.calendar.uid ?? uri.calendar,
      recurrenceID: recurrence === null ? null : occurrence,
    },
    added: Object.entries(answer)
      .filter(([field]) => field.startsWith('appendAttendee'))
      .map(([, attendee]) => attendee as EventOrganizer),
  };
}

/**
 * Brings what the cache holds of a saved event in line with the save. Until the ranges are loaded anew, somebody may
 * open it again, and would see, and save, its old state, or ask for it at an address that it has left. Gives the way for
 * those who have the event open.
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
  /** Of a series that stops repeating, the open occurrence is what is left. */
  const isOpened = ({ recurrenceID }: Pick<EventURI, 'recurrenceID'>) =>
    toTimestamp(recurrenceID) === start || (recurrence === null && !recurrenceID);

  /** Where the event, or another occurrence of its series, has gone. */
  function move(old: EventURI): EventURI {
    if (old.uid !== uri.uid || old.calendar !== uri.calendar) return old;
    if (!isInUpdateInterval(interval, old.recurrenceID)) {
      // The whole series moves to another calendar, but not what an occurrence has split off from.
      return address.uid === uri.uid ? { ...old, calendar: address.calendar } : old;
    }
    if (isOpened(old)) return address;
    if (recurrence === null) return old;
    return {
      ...address,
      recurrenceID: old.recurrenceID && shiftStart(old.recurrenceID, uri.recurrenceID, address.recurrenceID),
    };
  }

  /** What has become of the series or another occurrence. One that is stored on its own keeps what it has. */
  function followSeries(event: CachedEvent, recurrenceID: Time | null): Partial<CachedEvent> {
    if (recurrence === null) return { isDeleted: true };
    const { isVirtual, from: seriesStart = null } = event;
    // An answer may have brought the series as it is by now; otherwise it begins where its first occurrence does.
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
        ...(isOpened(event) ? { ...content, ...dates } : followSeries(event, recurrenceID)),
        ...(recurrenceRange === RecurrenceRange.ONE && { isVirtual: false }),
      }),
      uid,
      calendar: toCalendarReference(cache, calendar),
      recurrenceID,
    };
  });
  return move;
}

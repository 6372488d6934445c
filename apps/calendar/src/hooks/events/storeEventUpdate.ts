import type { ApolloCache } from '@apollo/client/cache';
import {
  type EventOrganizer,
  type EventURI,
  parseDateTime,
  RecurrenceRange,
  type Time,
  type TimeInput,
} from '@quillon/calendar-api';
import {
  type CachedEvent,
  changeStoredEvents,
  toCalendarReference,
} from '../../common/graphql/changeStoredEvents';
import { toSavedRecurrence } from '../../helpers/recurrence/toSavedRecurrence';
import { toEventInput, type UpdateEventData, type UpdateEventRequest } from './buildEventUpdate';
import { getUpdateInterval, isInUpdateInterval } from './useUpdatedEventIntervals';

const toTime = (date: TimeInput | number): Time => new Date(date).toISOString();
const toTimestamp = (time: Time | null): number => (time ? parseDateTime(time).getTime() : 0);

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
  const occurrence = event?.recurrenceID ?? uri.recurrenceID ?? answer.recurrence?.recurrenceID ?? null;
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
 * open it again, and would see, and save, its old state, or ask for it at an address that it has left.
 */
export function storeEventUpdate(
  cache: ApolloCache,
  request: UpdateEventRequest,
  { address, added = [] }: EventUpdateOutcome,
): void {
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
  const calendar = toCalendarReference(cache, address.calendar);
  const oldStart = toTimestamp(uri.recurrenceID);

  /** What has become of another occurrence. One that is stored on its own keeps what it has. */
  function followSeries({ recurrenceID, isVirtual }: CachedEvent): Partial<CachedEvent> {
    if (recurrence === null) return { isDeleted: true };
    const start = toTimestamp(recurrenceID) + toTimestamp(address.recurrenceID) - oldStart;
    const length = dates ? toTimestamp(dates.to) - toTimestamp(dates.from) : 0;
    return {
      uid: address.uid,
      recurrenceID: recurrenceID && toTime(start),
      ...(isVirtual && content),
      ...(isVirtual && dates && { from: toTime(start), to: toTime(start + length), fullDay }),
    };
  }

  changeStoredEvents(cache, uri, (event) => {
    const isTouched = isInUpdateInterval(interval, event.recurrenceID);
    return {
      ...event,
      ...(reminders && { reminders }),
      // The whole series moves to another calendar, but not what an occurrence has split off from.
      ...((isTouched || address.uid === uri.uid) && { calendar }),
      ...(isTouched && {
        ...changeAttendees(event, deletedAttendees, added),
        ...(recurrence !== undefined && {
          recurrence: recurrence && toSavedRecurrence(recurrence),
          isVirtual: recurrence !== null,
        }),
        ...(toTimestamp(event.recurrenceID) === oldStart
          ? { ...content, ...dates, uid: address.uid, recurrenceID: address.recurrenceID }
          : followSeries(event)),
        ...(recurrenceRange === RecurrenceRange.ONE && { isVirtual: false }),
      }),
    };
  });
}

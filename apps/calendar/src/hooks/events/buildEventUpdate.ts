import type { ApolloClient } from '@apollo/client/core';
import {
  type AttendeeInput,
  type AttendeesConnection,
  type EventAddress,
  type EventOrganizer,
  type EventURI,
  gql,
  parseDateTime,
  RecurrenceRange,
  type ReminderRecord,
  type Time,
  type UID,
  type UpdateEventInput,
} from '@quillon/calendar-api';
import { isSameDay } from 'date-fns';
import { clearEvent } from '../../helpers/eventForm/clearEvent';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { mapToUpdateEventAttendees } from '../../helpers/events/attendees';
import { toLocalDates, toStoredDates } from '../../helpers/events/fullDay';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { EVENT_TITLE_PLACEHOLDER } from '../../helpers/titlePlaceholders';
import { stripTypenames } from '../../utils/deepOmit';
import { randomUuid } from '../../utils/randomUuid';
import { getEventFragment } from './getEventFragment';
import { getUpdateEventMutationString, isSplit } from './getUpdateEventMutationString';

type MutateOptions = ApolloClient.MutateOptions<UpdateEventData, Record<string, unknown>>;

export interface UpdateEventRequest {
  /** The address under which the event is stored. */
  uri: EventURI;
  /** All fields of the event; the dates as this device shows them. */
  event?: UpdateEventInput & { from: Date; to: Date; fullDay: boolean };
  /** Absent when they did not change, like `newCalendar` and `recurrence`. */
  reminders?: ReminderRecord[];
  /** Who is to take part, the organizer left out. Those who do already may be missing. */
  attendees?: AttendeeInput[];
  /** Who took part before. Absent: whom the cache holds, which need not be everybody. */
  savedAttendees?: AttendeeInput[];
  /** E-mails of attendees whom the user removed. Nobody else is. */
  deletedAttendees?: readonly string[];
  newCalendar?: UID;
  /** Null: the event stops repeating. */
  recurrence?: RecurrenceRule | null;
  /** The new rule gives the occurrences that there were before, sooner or later ended. Else it makes them anew. */
  keepsOccurrences?: boolean;
  /** Which occurrences of a series change. */
  recurrenceRange?: RecurrenceRange | null;
  /** What a series that splits off is to be called. Whoever may have to send a request again chooses the name. */
  newUID?: UID;
  organizerEmail: string;
  /** Taken over the hook's own options of the mutation. */
  options?: Partial<MutateOptions>;
  /** Absent: everything counts as changed. */
  updatedFields?: readonly EditFields[];
  /** Loads the shown ranges anew even when nothing changed. */
  refetchAnyway?: boolean;
}

/** The changes of an event as a form hands them over. */
export type EventUpdate = Omit<UpdateEventRequest, 'options'> & Required<Pick<UpdateEventRequest, 'event'>>;

/** Holds what the save needed, under the names of the fields in the request. */
export interface UpdateEventData {
  override?: EventAddress;
  split?: EventAddress;
  event?: EventAddress & { from: Time };
  recurrence?: EventAddress;
  calendar?: EventAddress;
  [attendee: `appendAttendee${number}`]: EventOrganizer;
}

/** No more than the comparison needs: one field that the cache lacks, and nothing is read. */
const StoredAttendees = gql<{ attendeesConnection: AttendeesConnection }, never>(`
  fragment StoredAttendees on Event {
    attendeesConnection { edges { node { user { email } role } } }
  }
`);

/** Whether an occurrence lies on another day than its series had it, which its address tells. */
function isMovedAlone({ recurrenceID }: EventURI, { from, fullDay }: { from: Date; fullDay: boolean }) {
  if (!recurrenceID) return false;
  const start = parseDateTime(recurrenceID);
  return !isSameDay(toLocalDates({ from: start, to: start, fullDay }).from, from);
}

/**
 * What changes of the event's own fields. The others are left out: they may have changed elsewhere meanwhile, or be
 * those of one occurrence, while the change is for the whole series. Only the series that splits off with a rule of its
 * own, and the event that stops repeating, are like the open one in everything.
 */
export function toEventInput({
  uri,
  event,
  recurrence,
  keepsOccurrences,
  recurrenceRange,
  updatedFields,
}: UpdateEventRequest): UpdateEventInput | undefined {
  if (!event) return undefined;
  const input: UpdateEventInput = {
    ...event,
    ...toStoredDates(event),
    // The cache names untitled events so; as a real title it would reach the attendees.
    title: event.title === EVENT_TITLE_PLACEHOLDER ? '' : event.title,
  };
  const repeatsAnew = recurrence !== undefined && !keepsOccurrences;
  // A series that only repeats in another way keeps its name and hour, whichever occurrence was open.
  const isWhole = recurrence && recurrenceRange === RecurrenceRange.ALL;
  if (!updatedFields || (repeatsAnew && !isWhole)) return input;
  // But it goes along to the day to which that one was moved alone, or it would lose it.
  const isMoved = repeatsAnew && isMovedAlone(uri, event);
  const { comment, ...changes } = clearEvent(
    input,
    isMoved ? [...updatedFields, EditFields.FROM] : updatedFields,
  );
  return comment || Object.keys(changes).length > 0 ? { ...changes, comment } : undefined;
}

/** The mutation with its variables; null when the event already is as it should be. */
export function buildEventUpdate(
  cache: ApolloClient['cache'],
  request: UpdateEventRequest,
): MutateOptions | null {
  const { uri, reminders, newCalendar, recurrence, organizerEmail } = request;
  const event = toEventInput(request);
  const stored = getEventFragment(uri, cache, StoredAttendees);
  const savedAttendees =
    request.savedAttendees ?? (stored ? mapToUpdateEventAttendees(stored.attendeesConnection) : []);
  const text = getUpdateEventMutationString({
    ...request,
    deletedAttendees: request.deletedAttendees ?? [],
    attendeesCache: savedAttendees.filter(({ email }) => email !== organizerEmail),
    event,
  });
  if (!text) return null;

  const newUID = isSplit(request) ? (request.newUID ?? randomUuid()) : undefined;
  // When a series stops repeating, its first occurrence stays: as a whole, it begins with the open one before that.
  const recurrenceID = recurrence === null && !newUID ? null : uri.recurrenceID;
  const newUri = { ...uri, uid: newUID ?? uri.uid, recurrenceID };
  const recurrenceRange = newUID ? RecurrenceRange.ALL : request.recurrenceRange;
  return {
    mutation: gql(text),
    variables: {
      newUID,
      oldUri: newUID ? uri : null,
      uri: newUri,
      event: event ?? null,
      recurrenceRange: recurrenceID && event ? recurrenceRange : null,
      // Reminders hold for the whole series, which keeps the old address.
      remindersInput: { event: uri.uid, calendar: uri.calendar, reminders },
      calendarInput: { uid: newUri.uid, oldCalendar: uri.calendar, newCalendar },
      recurrenceInput: { recurrence: stripTypenames(recurrence) },
    },
    ...request.options,
  };
}

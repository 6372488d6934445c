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
  /** All fields of the event, with the dates in the device's time zone. */
  event?: UpdateEventInput & { from: Date; to: Date; fullDay: boolean };
  /** Only set if the reminders have changed. The same applies to `newCalendar` and `recurrence`. */
  reminders?: ReminderRecord[];
  /** Attendees after the change, without the organizer. Existing attendees may be omitted. */
  attendees?: AttendeeInput[];
  /** Attendees before the change. If absent, those in the cache are used, which may be incomplete. */
  savedAttendees?: AttendeeInput[];
  /** E-mails of the attendees that the user has removed. No others are removed from the event. */
  deletedAttendees?: readonly string[];
  newCalendar?: UID;
  /** If null, the event stops repeating. */
  recurrence?: RecurrenceRule | null;
  /** Whether the new rule changes at most the end of the series. Otherwise, it replaces the occurrences. */
  keepsOccurrences?: boolean;
  /** Which occurrences of a series change. */
  recurrenceRange?: RecurrenceRange | null;
  /** The UID for a series that splits off. Set it if the request may have to be retried. It is random by default. */
  newUID?: UID;
  organizerEmail: string;
  /** Overrides the default options of the mutation. */
  options?: Partial<MutateOptions>;
  /** If absent, all fields count as changed. */
  updatedFields?: readonly EditFields[];
  /** Reloads the visible ranges even if nothing has changed. */
  refetchAnyway?: boolean;
}

/** The changes of an event, as they are passed on to be saved by its form or after it was dragged. */
export type EventUpdate = Omit<UpdateEventRequest, 'options'> & Required<Pick<UpdateEventRequest, 'event'>>;

/** The response to a save. It contains only the fields that were part of the mutation, by their aliases. */
export interface UpdateEventData {
  override?: EventAddress;
  split?: EventAddress;
  event?: EventAddress & { from: Time };
  recurrence?: EventAddress;
  calendar?: EventAddress;
  [attendee: `appendAttendee${number}`]: EventOrganizer;
}

/** Selects only the necessary fields, because the event can't be read if the cache lacks a single one. */
const StoredAttendees = gql<{ attendeesConnection: AttendeesConnection }, never>(`
  fragment StoredAttendees on Event {
    attendeesConnection { edges { node { user { email } role } } }
  }
`);

/** Whether an occurrence was moved to another day on its own. Its address contains its original start in the series. */
function isMovedToOtherDay({ recurrenceID }: EventURI, { from, fullDay }: { from: Date; fullDay: boolean }) {
  if (!recurrenceID) return false;
  const start = parseDateTime(recurrenceID);
  return !isSameDay(toLocalDates({ from: start, to: start, fullDay }).from, from);
}

/**
 * Returns the changed fields of the event itself. Unchanged fields are omitted, because they may have changed elsewhere
 * in the meantime, or belong to a single occurrence when the whole series is changed. All fields are returned if a
 * single event or a split-off series gets a rule that replaces its occurrences, or if the event stops repeating: the
 * result must match the open event.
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
    // The placeholder comes from the cache. If it was sent as a title, the attendees would see it.
    title: event.title === EVENT_TITLE_PLACEHOLDER ? '' : event.title,
  };
  const replacesOccurrences = recurrence !== undefined && !keepsOccurrences;
  // A series that only gets a new rule keeps its title and time, whichever occurrence was open.
  const isWholeSeries = recurrence && recurrenceRange === RecurrenceRange.ALL;
  if (!updatedFields || (replacesOccurrences && !isWholeSeries)) return input;
  // But if the open occurrence was moved to another day on its own, the series moves there too. Otherwise, that
  // occurrence would be lost.
  const isMoved = replacesOccurrences && isMovedToOtherDay(uri, event);
  const { comment, ...changes } = clearEvent(
    input,
    isMoved ? [...updatedFields, EditFields.FROM] : updatedFields,
  );
  return comment || Object.keys(changes).length > 0 ? { ...changes, comment } : undefined;
}

/** Builds the mutation with its variables. Returns null if there is nothing to change. */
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
  // A series that stops repeating keeps only its first occurrence. So the update addresses the series as a whole, which
  // makes it begin with the open occurrence before the rule is removed.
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
      // Reminders apply to the whole series, which keeps the old address.
      remindersInput: { event: uri.uid, calendar: uri.calendar, reminders },
      calendarInput: { uid: newUri.uid, oldCalendar: uri.calendar, newCalendar },
      recurrenceInput: { recurrence: stripTypenames(recurrence) },
    },
    ...request.options,
  };
}

/*
 * Pairs the GraphQL operations on events with the types of their responses and variables. The two
 * queries for whole events share one selection, so that an event has the same fields whether it
 * was fetched alone or in a range. Further attendees are fetched page by page with a query of
 * their own. Most mutations return just enough to find the event again, and creation returns a
 * larger part of it.
 */
import { gql } from '../gql';
import type {
  ComplaintEventSpamInput,
  DeleteEventInput,
  EventInput,
  ReactEventWithStatusInput,
  TimeInput,
  UpdateRemindersInput,
} from '../inputs';
import type { AttendeesConnection, Event, RecurrenceRule, ReminderRecord, Time, UID } from '../types';
import { EVENT_FIELDS, EVENT_FRAGMENTS } from './eventSelection';

export interface FetchEventData {
  event: Event;
}

export interface FetchEventVariables {
  eventUID: UID;
  calendarUID: UID;
  /** The occurrence; null for an event that does not repeat. */
  recurrentID: Time | null;
  /**
   * Used by the `Attendees` fragment. If it's omitted, the argument isn't sent either and the
   * server decides how many attendees to return.
   */
  firstAttendees?: number;
}

/**
 * The fields belong inside the selection, but the fragment definitions have to follow the
 * operation, because GraphQL doesn't allow them to be nested. `$firstAttendees` must be declared
 * although only a fragment refers to it.
 */
export const FetchEventQuery = gql<FetchEventData, FetchEventVariables>(`
  query FetchEvent($eventUID: UID!, $calendarUID: UID!, $recurrentID: Time, $firstAttendees: Int) {
    event(eventUID: $eventUID, calendarUID: $calendarUID, recurrentID: $recurrentID) {
      ${EVENT_FIELDS}
    }
  }
  ${EVENT_FRAGMENTS}
`);

export interface FetchEventsData {
  events: Event[];
}

export interface FetchEventsVariables {
  from: TimeInput;
  to: TimeInput;
  calendars?: UID[];
  firstAttendees?: number;
}

/**
 * Requests `isDeleted` in addition to the shared fields, which `FetchEventQuery` does not, so the
 * flag is missing from an event fetched alone even though both are typed as `Event`.
 */
export const FetchEventsQuery = gql<FetchEventsData, FetchEventsVariables>(`
  query FetchEvents($from: Time!, $to: Time!, $calendars: [UID!], $firstAttendees: Int) {
    events(from: $from, to: $to, calendars: $calendars, buildVirtual: true) {
      ${EVENT_FIELDS}
      isDeleted
    }
  }
  ${EVENT_FRAGMENTS}
`);

export interface FetchAttendeesEventData {
  event: { attendeesConnection: AttendeesConnection };
}

export interface FetchAttendeesEventVariables {
  eventUID: UID;
  calendarUID: UID;
  firstAttendees?: number;
  /** Cursor of the last attendee on the previous page; absent for the first page. */
  cursor?: string;
}

/**
 * To read on, pass the cursor of the last edge for as long as `hasNextPage` is true: with 20
 * attendees per page, the second request takes the cursor of the 20th. The edges need the same
 * fields as in the `Attendees` fragment, because clients keep one list per event.
 */
export const FetchAttendeesEventQuery = gql<FetchAttendeesEventData, FetchAttendeesEventVariables>(`
  query FetchAttendeesEvent($eventUID: UID!, $calendarUID: UID!, $firstAttendees: Int, $cursor: Cursor) {
    event(eventUID: $eventUID, calendarUID: $calendarUID) {
      attendeesConnection(first: $firstAttendees, after: $cursor) {
        edges { node { user { name email } status role } cursor }
        pageInfo { hasNextPage }
      }
    }
  }
`);

/** Identifies an event in the responses of mutations. */
export interface EventAddress {
  uid: UID;
  /**
   * Tells apart the occurrences of a repeating event, which share its `uid`.
   */
  recurrenceID: Time | null;
  calendar: { uid: UID };
}

export interface DeleteEventData {
  deleteEvent: EventAddress;
}

/**
 * Returns the address of the deleted event, which lets a client find it in its cached data.
 */
export const DeleteEventMutation = gql<DeleteEventData, { event: DeleteEventInput }>(`
  mutation DeleteEvent($event: DeleteEventInput!) {
    deleteEvent(event: $event) { uid recurrenceID calendar { uid } }
  }
`);

export interface ComplaintSpamData {
  /** `calendar` is the calendar's uid here. */
  complaintSpam: { uid: UID; calendar: UID };
}

/**
 * `calendar` is a plain uid in this response, so it can't have a selection such as `{ uid }` in
 * the other mutations.
 */
export const ComplaintSpamMutation = gql<ComplaintSpamData, { event: ComplaintEventSpamInput }>(`
  mutation ComplaintSpam($event: ComplaintEventSpamInput!) {
    complaintSpam(input: $event) { uid calendar }
  }
`);

export interface ReactEventData {
  reactEvent: EventAddress & Pick<Event, 'status'>;
}

/**
 * Returns the status along with the address, so the event can be updated without fetching it
 * again.
 */
export const ReactEventMutation = gql<ReactEventData, { input: ReactEventWithStatusInput }>(`
  mutation ReactEvent($input: ReactEventWithStatusInput!) {
    reactEvent(input: $input) { uid calendar { uid } recurrenceID status }
  }
`);

export interface CreateEventData {
  createEvent: EventAddress &
    Pick<Event, 'title' | 'fullDay' | 'description' | 'reminders' | 'call' | 'attaches'> & {
      from: Time;
      to: Time;
      location: { description: string } | null;
      /**
       * Narrower than `RecurrenceRule`, because the mutation doesn't request the end of the
       * repetition, the months or the weekdays' `offset`. Code that needs the full rule has to
       * fetch the event.
       */
      recurrence:
        | (Pick<RecurrenceRule, 'freq' | 'monthdays' | 'interval'> & {
            weekdays: Pick<NonNullable<RecurrenceRule['weekdays']>[number], 'day'>[] | null;
          })
        | null;
    };
}

/** If the response contains both the event and errors, the event exists. */
export const CreateEventMutation = gql<CreateEventData, { input: EventInput }>(`
  mutation CreateEvent($input: EventInput!) {
    createEvent(event: $input) {
      uid
      title
      from
      to
      fullDay
      description
      recurrenceID
      calendar { uid }
      reminders { type interval }
      call
      location { description }
      recurrence { freq weekdays { day } monthdays interval }
      attaches { url filename size }
    }
  }
`);

export interface UpdateRemindersData {
  updateReminders: ReminderRecord[];
}

/**
 * The response is a bare list of reminders without an event address, so the caller has to remember
 * which event it belongs to.
 */
export const UpdateRemindersMutation = gql<UpdateRemindersData, { input: UpdateRemindersInput }>(`
  mutation UpdateReminders($input: UpdateRemindersInput!) {
    updateReminders(input: $input) { type interval }
  }
`);

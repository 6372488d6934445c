/*
 * Pairs the GraphQL operations on calendars with the types of their responses and variables. The
 * operations list, read, create, update and delete calendars, and import them from a link.
 * TypeScript doesn't compare a query's text with the type given to `gql`, so a field has to be
 * added to or removed from both. Most response types are cut out of `Calendar` to match what their
 * operation requests.
 */
import { gql } from '../gql';
import type { CalendarInput, CalendarSyncInput, UpdateCalendarInput } from '../inputs';
import type { Calendar, Person, PublicCalendar, UID } from '../types';

/** A calendar in the user's lists. */
export type ListedCalendar = Pick<
  Calendar,
  'uid' | 'title' | 'status' | 'type' | 'color' | 'sortWeight' | 'owner' | 'isDefault' | 'access'
>;

export interface CalendarsListData {
  calendars: ListedCalendar[];
}

/**
 * `onlyAccepted: false` keeps the list from being narrowed to accepted calendars, so readers have
 * to look at `status` themselves.
 */
export const CalendarsListQuery = gql<CalendarsListData>(`
  query CalendarsListQuery {
    calendars(onlyAccepted: false) {
      uid
      title
      status
      type
      color
      sortWeight
      owner { email name }
      isDefault
      access
    }
  }
`);

/** A calendar with the fields that the event form needs. */
export type CalendarWithAttendees = ListedCalendar & Pick<Calendar, 'attendees' | 'reminders'>;

export interface CalendarsData {
  calendars: CalendarWithAttendees[];
}

/**
 * Its type extends `ListedCalendar`, so a field added there has to be requested both here and in
 * `CalendarsListQuery`.
 */
export const CalendarsQuery = gql<CalendarsData>(`
  query CalendarsQuery {
    calendars(onlyAccepted: false) {
      title
      uid
      color
      type
      status
      sortWeight
      owner { email name }
      attendees { user { name email } status access }
      reminders { type interval }
      access
      isDefault
    }
  }
`);

/** A calendar with the fields that the calendar form shows. */
export type CalendarDetails = Omit<Calendar, 'sortWeight' | 'status' | 'owner'>;

export interface CalendarData {
  calendar: CalendarDetails;
}

/**
 * `CalendarDetails` is defined by what it leaves out. A field added to `Calendar` therefore
 * becomes part of it automatically and has to be requested here or omitted there.
 */
export const CalendarQuery = gql<CalendarData, { uid: UID }>(`
  query Calendar($uid: UID!) {
    calendar(uid: $uid) {
      uid
      type
      title
      description
      color
      freebusyEnabled
      access
      isDefault
      attendees { user { name email } access status }
      reminders { type interval }
      sync { URL }
    }
  }
`);

/**
 * The attendees have only their `user` here, without the `status` and `access` that the queries
 * request, so they can't stand in for those of a fetched calendar.
 */
export interface CreateCalendarData {
  createCalendar: Pick<Calendar, 'uid' | 'title' | 'type' | 'color'> & { attendees: { user: Person }[] };
}

/** If the response contains both the calendar and errors, the calendar exists, but some members weren't added. */
export const CreateCalendarMutation = gql<CreateCalendarData, { input: CalendarInput }>(`
  mutation CreateCalendar($input: CalendarInput!) {
    createCalendar(calendar: $input) {
      uid
      title
      type
      color
      attendees { user { email name } }
    }
  }
`);

export interface UpdateCalendarData {
  updateCalendar: Pick<Calendar, 'uid' | 'title' | 'description' | 'color' | 'freebusyEnabled'>;
}

/** The field of `UpdateCalendar`. Requests that also change members append their fields to it. */
export const UPDATE_CALENDAR_FIELD = `
    updateCalendar(uid: $uid, calendar: $calendar) {
      uid
      title
      description
      color
      freebusyEnabled
    }
`;

/**
 * The inserted field refers to `$uid` and `$calendar` by name, so each operation that uses it has
 * to declare variables with exactly these names.
 */
export const UpdateCalendarMutation = gql<UpdateCalendarData, { uid: UID; calendar: UpdateCalendarInput }>(`
  mutation UpdateCalendar($uid: UID!, $calendar: UpdateCalendarInput!) {
    ${UPDATE_CALENDAR_FIELD}
  }
`);

export interface DeleteCalendarData {
  deleteCalendar: unknown;
}

/**
 * Declares `$uid` as `String!`, not as `UID!` like the other operations. GraphQL checks the
 * declared type against that of the argument, so the two aren't interchangeable. The field has no
 * selection, hence the `unknown` in its data.
 */
export const DeleteCalendarMutation = gql<DeleteCalendarData, { uid: UID }>(`
  mutation DeleteCalendar($uid: String!) {
    deleteCalendar(uid: $uid)
  }
`);

export interface PublicCalendarsData {
  publicCalendars: PublicCalendar[];
}

/**
 * The data is typed as the whole `PublicCalendar`, so a field added to that type has to be
 * requested here too.
 */
export const PublicCalendarsQuery = gql<PublicCalendarsData>(
  'query publicCalendars { publicCalendars { uid title color image } }',
);

export interface CheckImportCalendarUrlData {
  checkValidityForExternalCalendarURL: unknown;
}

/** Responds with an error if the link can't be imported. Any data means that it can. */
export const CheckImportCalendarUrlQuery = gql<CheckImportCalendarUrlData, { url: string }>(`
  query CheckImportCalendarUrl($url: String!) {
    checkValidityForExternalCalendarURL(url: $url)
  }
`);

export interface CreateSyncedCalendarData {
  createSyncedCalendar: Pick<Calendar, 'uid' | 'title' | 'type' | 'color'>;
}

/**
 * `sync` describes the source and `input` the calendar itself, which is passed as the argument
 * `calendar`. Unlike `CreateCalendarMutation`, the response has no attendees.
 */
export const CreateSyncedCalendarMutation = gql<
  CreateSyncedCalendarData,
  { sync: CalendarSyncInput; input: CalendarInput }
>(`
  mutation CreateSyncedCalendar($sync: CalendarSyncInput!, $input: CalendarInput!) {
    createSyncedCalendar(sync: $sync, calendar: $input) {
      uid
      title
      type
      color
    }
  }
`);

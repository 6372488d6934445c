/*
 * These operations help to plan an event: they look up busy times, overlapping events and
 * holidays, and create a call link. They don't depend on each other. The types given to `gql` are
 * not checked against the query text, so a selection and its data type have to change together.
 */
import { gql } from '../gql';
import type { CallLinkInput, EventURI, TimeInput } from '../inputs';
import type { CallLink, DateText, Event, Holiday, UID, UserFreeBusy } from '../types';

export interface FreebusyData {
  freebusy: UserFreeBusy[];
}

export interface FreebusyVariables {
  from: TimeInput;
  to: TimeInput;
  /** E-mails. */
  forUsers: string[];
  /** The event being edited: its own time does not count as busy. */
  excludeUID?: UID | null;
  excludeRecurrenceDate?: TimeInput | null;
}

export const FreebusyQuery = gql<FreebusyData, FreebusyVariables>(`
  query FreebusyQuery(
    $from: Time!
    $to: Time!
    $forUsers: [String!]!
    $excludeUID: UID
    $excludeRecurrenceDate: Time
  ) {
    freebusy(
      from: $from
      to: $to
      forUsers: $forUsers
      excludeUID: $excludeUID
      excludeRecurrenceDate: $excludeRecurrenceDate
    ) {
      user
      freebusy { from to }
    }
  }
`);

export type IntersectingEvent = Pick<Event, 'uid' | 'recurrenceID' | 'title'> & {
  calendar: Pick<Event['calendar'], 'uid' | 'title'>;
};

export interface IntersectingEventsData {
  /** One list for each requested event, in the same order. */
  intersectingEvents: IntersectingEvent[][];
}

export interface IntersectingEventsVariables {
  /** Excludes events that don't count as busy. */
  onlyTimeReserved: boolean;
  /**
   * Each entry needs a `recurrenceID`, even if it is null.
   */
  events: EventURI[];
}

/**
 * The selection applies to the events in the inner lists. If the first of two requested events
 * overlaps one other and the second none, the result has the form [[event], []].
 */
export const IntersectingEventsQuery = gql<IntersectingEventsData, IntersectingEventsVariables>(`
  query intersectingEvents($onlyTimeReserved: Boolean!, $events: [EventURI!]!) {
    intersectingEvents(onlyTimeReserved: $onlyTimeReserved, events: $events) {
      uid
      recurrenceID
      title
      calendar { uid title }
    }
  }
`);

export interface HolidaysData {
  holidays: Holiday[];
}

/**
 * Takes calendar days such as "2020-01-31", not instants. The `Date` in the query text is a
 * GraphQL scalar, so a JavaScript date has to be turned into a day first.
 */
export const HolidaysQuery = gql<HolidaysData, { from: DateText; to: DateText }>(`
  query HolidaysQuery($from: Date!, $to: Date!) {
    holidays(from: $from, to: $to) { kind date }
  }
`);

export interface GqlCallsData {
  createCallLink: CallLink;
}

export const GqlCallsMutation = gql<GqlCallsData, { input: CallLinkInput }>(`
  mutation GqlCallsMutation($input: CallLinkInput!) {
    createCallLink(input: $input) { link expiresOn }
  }
`);

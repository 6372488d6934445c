import type { AttendeeStatus, Event, EventCalendar, Person, UID } from '@quillon/calendar-api';

/** The source of an agenda item: an event, or an invitation, which has fewer fields. */
export type AgendaSourceEvent = Pick<
  Event,
  | 'uid'
  | 'recurrenceID'
  | 'title'
  | 'from'
  | 'to'
  | 'fullDay'
  | 'status'
  | 'call'
  | 'isVirtual'
  | 'access'
  | 'attendeesCount'
> & {
  calendar: Pick<EventCalendar, 'uid' | 'color' | 'type'>;
  location: { description: string } | null;
  attendeesConnection: { edges: readonly AttendeeEdge[] };
};

export interface AttendeeEdge {
  node: { user: Pick<Person, 'email'> };
}

export interface AgendaAttendeesSummary {
  /** Image URLs. */
  avatars: string[];
  /** Number of further attendees. */
  more: number;
}

export interface AgendaEventItem {
  uid: UID;
  calendar: UID;
  recurrenceId: string | null;
  title: string;
  fromDate: Date;
  /** Local times: "09:30". */
  from: string;
  to: string;
  calendarColor: string;
  attendees: AgendaAttendeesSummary | null;
  /** The user's own response to the invitation. */
  eventStatus: AttendeeStatus;
  isVirtual: boolean;
  location: string | null;
  call: string | null;
  showCallButton: boolean;
  showReactButtons: boolean;
  isHoliday: boolean;
  initialEvent: AgendaSourceEvent;
}

export interface AgendaFullDayEventItem {
  uid: UID;
  calendar: UID;
  recurrenceId: string | null;
  title: string;
  calendarColor: string;
  isBirthday: boolean;
  isHoliday: boolean;
  initialEvent: AgendaSourceEvent;
}

export interface AgendaDayItem {
  date: Date;
  isEmpty: boolean;
  /** The day that the list was opened for. */
  isSelectedDay: boolean;
  /** Events that had ended when the list was created. */
  pastEvents: AgendaEventItem[];
  currentAndFutureEvents: AgendaEventItem[];
  fullDayEvents: AgendaFullDayEventItem[];
  /** Whether past events are expanded from the start, instead of being collapsed into one line. */
  isPastEventsVisible: boolean;
}

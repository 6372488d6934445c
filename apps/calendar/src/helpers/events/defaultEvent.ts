/*
 * Provides two complete sample events: one with date-times as strings, as the server sends them,
 * and one with parsed dates for code that works on loaded events. The second is spread from the
 * first and then overrides some fields, so a new field or changed value in the first reaches both
 * unless it is overridden. Objects that aren't overridden, such as `organizer` and `location`, are
 * shared, so changing one in place affects both events.
 */
import {
  Access,
  AttendeeRole,
  AttendeeStatus,
  CalendarType,
  type Event,
  EventSource,
  parseDateTime,
  RecurrenceFreq,
  type Time,
} from '@quillon/calendar-api';
import { defaultReminders } from '../reminders/defaultReminders';
import { VIRTUAL_EVENT_UID } from './virtualEventUid';

/**
 * Used for the start and the end, so both events have zero length. It is fixed rather than read
 * from the clock, which keeps results that depend on it repeatable.
 */
const someTime = '2020-10-25T15:22:23.242Z';

/** An event in the server's format, with all fields of the event selection. */
export const gqlEvent: Omit<Event, 'from' | 'to'> & { from: Time; to: Time } = {
  uid: VIRTUAL_EVENT_UID,
  title: '',
  from: someTime,
  to: someTime,
  fullDay: false,
  recurrenceID: '20201122T080000Z',
  status: AttendeeStatus.ACCEPTED,
  calendar: {
    uid: '00000000-0000-4000-8000-000000000000',
    color: '',
    title: 'Личный',
    type: CalendarType.PERSONAL,
    owner: { email: 'owner@example.com', name: '' },
  },
  call: null,
  isVirtual: true,
  isOrganizer: false,
  access: Access.FULL,
  location: { description: '', geo: null },
  organizer: {
    email: 'email',
    name: '',
    role: AttendeeRole.REQUIRED,
    status: AttendeeStatus.NEEDS_ACTION,
  },
  description: '',
  attendeesConnection: {
    edges: [
      {
        node: {
          user: { email: 'attendee@example.com', name: '' },
          role: AttendeeRole.REQUIRED,
          status: AttendeeStatus.NEEDS_ACTION,
        },
        cursor: '',
      },
    ],
    pageInfo: { hasNextPage: false },
  },
  attendeesCount: 1,
  reminders: [...defaultReminders],
  isDeleted: false,
  recurrence: {
    freq: RecurrenceFreq.DAILY,
    interval: 1,
    weekdays: null,
    monthdays: null,
    months: null,
    count: null,
    until: null,
  },
  source: EventSource.WEB,
  inviteMessageAttaches: null,
  inviteMessageInfo: null,
  customProps: null,
  attaches: null,
};

/** An event that hasn't been saved yet, with default values. */
export const defaultEvent: Event & { uri: string } = {
  ...gqlEvent,
  from: parseDateTime(someTime),
  to: parseDateTime(someTime),
  recurrenceID: null,
  calendar: { ...gqlEvent.calendar, color: 'transparent' },
  attendeesConnection: { edges: [], pageInfo: { hasNextPage: false } },
  reminders: [],
  recurrence: null,
  uri: 'newEvent',
};

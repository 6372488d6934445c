import {
  AttendeeRole,
  AttendeeStatus,
  CalendarType,
  type EventAttach,
  type EventCalendar,
  type EventLocation,
  type EventOrganizer,
  type EventSource,
  type InviteMessageAttach,
  type InviteMessageInfo,
  type ReminderRecord,
  type Time,
  type UID,
} from '@quillon/calendar-api';
import type { FormAttendee } from '../attendees/FormAttendee';
import { defaultRecurrence, type RecurrenceRule } from '../recurrence/rule';
import { ECallStages } from './ECallStages';

/** State of an event form. It is immutable: a change creates a new object that shares the unchanged values. */
export interface EventFormState {
  uid: UID;
  title: string;
  description: string;
  calendar: EventCalendar;
  from: Date;
  /** An all-day event, whose dates are local days, ends at 00:00 on the day after its last one. */
  to: Date;
  fullDay: boolean;
  tz?: string;
  recurrence: RecurrenceRule;
  /** Empty for a new event, null for an event that isn't an occurrence of a series. */
  recurrenceID: Time | null;
  /** Includes the organizer if the event is saved. */
  attendees: FormAttendee[];
  /** Includes the organizer, unless the attendees come from a link. */
  attendeesCount: number;
  /** The event has attendees that are not loaded yet. */
  hasMoreAttendees: boolean;
  /** E-mails of attendees removed since the form opened. */
  deletedAttendees: string[];
  organizer: EventOrganizer;
  location: EventLocation;
  /** If absent, the calendar's default reminders apply. */
  reminders?: ReminderRecord[];
  /** The call link. */
  call: string;
  callStage: ECallStages;
  eventSource: EventSource | null;
  /** The e-mail that the event was created from, and its attachments. */
  message?: InviteMessageInfo;
  attaches?: InviteMessageAttach[];
  /** The event's own attachments, which are stored in the file cloud. */
  cloudAttaches: EventAttach[];
  phone?: string;
}

export const getDefaultLocation = (): EventLocation => ({ description: '', geo: null });

/** Returns undefined, not an empty array, so that the calendar's default reminders apply. */
export const getDefaultReminders = (): undefined => undefined;

/** Returns the state of an empty form, whose event starts and ends at the current time. */
export const getDefaultFormState = (): EventFormState => ({
  uid: '',
  title: '',
  description: '',
  calendar: {
    uid: '',
    color: '',
    type: CalendarType.PERSONAL,
    title: '',
    owner: { email: '', name: '' },
  },
  from: new Date(),
  to: new Date(),
  fullDay: false,
  recurrence: defaultRecurrence,
  recurrenceID: '',
  attendees: [],
  attendeesCount: 1,
  hasMoreAttendees: false,
  deletedAttendees: [],
  organizer: { email: '', name: '', role: AttendeeRole.REQUIRED, status: AttendeeStatus.ACCEPTED },
  location: getDefaultLocation(),
  reminders: getDefaultReminders(),
  call: '',
  callStage: ECallStages.DEFAULT,
  eventSource: null,
  cloudAttaches: [],
});

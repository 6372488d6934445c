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

/** What the form of an event holds. A change makes a new record; fields that it leaves alone keep their values. */
export interface EventFormState {
  uid: UID;
  title: string;
  description: string;
  calendar: EventCalendar;
  from: Date;
  /** A full-day event, whose dates are local days, ends at 00:00 of the day after its last one. */
  to: Date;
  fullDay: boolean;
  tz?: string;
  recurrence: RecurrenceRule;
  /** Empty in a new event, null in one that is no occurrence of a series. */
  recurrenceID: Time | null;
  /** Those of a saved event include the organizer. */
  attendees: FormAttendee[];
  /** The organizer included. */
  attendeesCount: number;
  /** The event has attendees that are not loaded yet. */
  hasMoreAttendees: boolean;
  /** E-mails of attendees removed since the form opened. */
  deletedAttendees: string[];
  organizer: EventOrganizer;
  location: EventLocation;
  /** Absent while nobody has chosen any: the calendar's own follow. */
  reminders?: ReminderRecord[];
  /** The call link. */
  call: string;
  callStage: ECallStages;
  eventSource: EventSource | null;
  /** The letter that the event was made from, and that letter's files. */
  message?: InviteMessageInfo;
  attaches?: InviteMessageAttach[];
  /** The event's own files, which lie in the file cloud. */
  cloudAttaches: EventAttach[];
  phone?: string;
}

export const getDefaultLocation = (): EventLocation => ({ description: '', geo: null });

/** No reminders are not an empty list: the calendar's own follow. */
export const getDefaultReminders = (): undefined => undefined;

/** The state of an empty form, which begins and ends now. */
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

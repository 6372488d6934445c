import type {
  Access,
  AttendeeInput,
  AttendeeStatus,
  EventURI,
  ReminderRecord,
  UID,
  UpdateEventInput,
} from '@quillon/calendar-api';
import type { AttendeeActionStatus } from '../../helpers/attendeeStatus';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';

/** An answer to an invitation, as the store's actions carry it. */
export type ReactionText = Exclude<AttendeeActionStatus, 'needs-action'>;

export interface EventPerson {
  email: string;
  name?: string | null;
  status: AttendeeStatus;
}

/** What the store knows of the event that its edit form shows. */
export interface EditEventState {
  uid: UID;
  /** The calendar in which the server has the event. */
  calendar: UID;
  isSubmitShown: boolean;
  isAcceptButtonsShown: boolean;
  attendeeStatus: AttendeeStatus | null;
  /** The answer that is being sent. */
  pendingAttendeeStatus: ReactionText | null;
  /** In ISO 8601 basic form; null for a single event. */
  recurrenceId: string | null;
  event: { organizerEmail: string; ownerEmail: string; isTemporary: boolean };
  moreParamsMenuPlacement: string;
  /** Changes of the form leave the reaction buttons in sight. */
  isDisableHideAcceptButtons: boolean;
  isLoading: boolean;
  access: Access;
  /** An occurrence that the server has no record of its own for. */
  isVirtual?: boolean;
}

/** The changes of an edited event, as front ends send them to the server. */
export interface StoreEventUpdate {
  uri: EventURI;
  event: UpdateEventInput & { from: Date; to: Date; fullDay: boolean };
  /** Who was invited here. */
  attendees: AttendeeInput[];
  deletedAttendees: string[];
  organizerEmail: string;
  /** Absent when they did not change, like the two after them. */
  reminders?: ReminderRecord[];
  newCalendar?: UID;
  recurrence?: RecurrenceRule;
}

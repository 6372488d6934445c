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

/** A response to an invitation, as used in the store's actions. */
export type ReactionText = Exclude<AttendeeActionStatus, 'needs-action'>;

export interface EventPerson {
  email: string;
  name?: string | null;
  status: AttendeeStatus;
}

/** The state of the event in the edit form. */
export interface EditEventState {
  uid: UID;
  /** The event's calendar on the server. */
  calendar: UID;
  isSubmitShown: boolean;
  isAcceptButtonsShown: boolean;
  attendeeStatus: AttendeeStatus | null;
  /** The response that is being sent. */
  pendingAttendeeStatus: ReactionText | null;
  /** In ISO 8601 basic form; null for a single event. */
  recurrenceId: string | null;
  event: { organizerEmail: string; ownerEmail: string; isTemporary: boolean };
  moreParamsMenuPlacement: string;
  /** If true, changes in the form don't hide the reaction buttons. */
  isDisableHideAcceptButtons: boolean;
  isLoading: boolean;
  access: Access;
  /** Whether the event is an occurrence for which the server has no separate record. */
  isVirtual?: boolean;
}

/** The changes of an edited event, as front ends send them to the server. */
export interface StoreEventUpdate {
  uri: EventURI;
  event: UpdateEventInput & { from: Date; to: Date; fullDay: boolean };
  /** The attendees that were added in the form. */
  attendees: AttendeeInput[];
  deletedAttendees: string[];
  organizerEmail: string;
  /** Undefined if unchanged, like the next two fields. */
  reminders?: ReminderRecord[];
  newCalendar?: UID;
  recurrence?: RecurrenceRule;
}

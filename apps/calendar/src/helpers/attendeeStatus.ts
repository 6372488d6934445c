import type { AttendeeStatus } from '@quillon/calendar-api';

/** An attendee's status as forms and `data-status` attributes spell it. */
export type AttendeeActionStatus = 'accepted' | 'declined' | 'needs-action' | 'tentative';

export const mapToAttendeeActionStatus = (status: AttendeeStatus): AttendeeActionStatus =>
  status.toLowerCase().replace('_', '-') as AttendeeActionStatus;

/** The inverse of `mapToAttendeeActionStatus`. Returns empty values unchanged. */
export function mapToAttendeeStatus<Status extends AttendeeActionStatus | '' | null | undefined>(
  status: Status,
): Status extends AttendeeActionStatus ? AttendeeStatus : Status;
export function mapToAttendeeStatus(status: string | null | undefined) {
  return status ? status.toUpperCase().replace('-', '_') : status;
}

import type { AttendeeStatus } from '@quillon/calendar-api';

/** An answer as forms and `data-status` attributes write it. */
export type AttendeeActionStatus = 'accepted' | 'declined' | 'needs-action' | 'tentative';

export const mapToAttendeeActionStatus = (status: AttendeeStatus): AttendeeActionStatus =>
  status.toLowerCase().replace('_', '-') as AttendeeActionStatus;

/** The way back; where there is no status, what was given comes back. */
export function mapToAttendeeStatus<Status extends AttendeeActionStatus | '' | null | undefined>(
  status: Status,
): Status extends AttendeeActionStatus ? AttendeeStatus : Status;
export function mapToAttendeeStatus(status: string | null | undefined) {
  return status ? status.toUpperCase().replace('-', '_') : status;
}

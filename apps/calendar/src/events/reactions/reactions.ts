import { AttendeeStatus, type RecurrenceRange } from '@quillon/calendar-api';
import { mapToAttendeeActionStatus } from '../../helpers/attendeeStatus';

/** A response to an invitation. */
export type Reaction = Exclude<AttendeeStatus, AttendeeStatus.NEEDS_ACTION>;

export interface ReactionOptions {
  /** The occurrences of a series that the response applies to. */
  recurrenceRange?: RecurrenceRange;
  /** A comment for the other attendees. Only sent when declining. */
  comment?: string;
  /** Whether to reload the shown events before resolving. Defaults to true. Declining always reloads them. */
  isRefetchEvents?: boolean;
}

export type SendReaction = (options?: ReactionOptions) => Promise<unknown>;

export const acceptStatusText: Record<Reaction, string> = {
  [AttendeeStatus.ACCEPTED]: 'Иду',
  [AttendeeStatus.TENTATIVE]: 'Может быть',
  [AttendeeStatus.DECLINED]: 'Не иду',
};

/** Titles of the popup that asks which occurrences a response applies to. */
export const REACTION_POPUP_TITLE: Record<Reaction, string> = {
  [AttendeeStatus.ACCEPTED]: 'Принятие события',
  [AttendeeStatus.DECLINED]: 'Отклонение события',
  [AttendeeStatus.TENTATIVE]: 'Изменение решения по событию',
};

export const editZorvans = {
  accept: 'edit_click_accept-event-button',
  decline: 'edit_click_decline-event-button',
  maybe: 'edit_click_maybe-event-button',
};

export const eventAcceptTestIds = {
  reactEventButton: (status: Reaction) => `react-event-button-${mapToAttendeeActionStatus(status)}`,
  reactEventButtonActive: (status: Reaction) =>
    `react-event-button-active-${mapToAttendeeActionStatus(status)}`,
};

import { AttendeeStatus, type RecurrenceRange } from '@quillon/calendar-api';
import { mapToAttendeeActionStatus } from '../../helpers/attendeeStatus';

/** What can be answered to an invitation. */
export type Reaction = Exclude<AttendeeStatus, AttendeeStatus.NEEDS_ACTION>;

export interface ReactionOptions {
  /** The occurrences of a series for which the answer holds. */
  recurrenceRange?: RecurrenceRange;
  /** A word to the others; only a refusal carries it. */
  comment?: string;
  /** Whether the shown events are loaded anew before the answer counts as given; true when absent. */
  isRefetchEvents?: boolean;
}

export type SendReaction = (options?: ReactionOptions) => Promise<unknown>;

export const acceptStatusText: Record<Reaction, string> = {
  [AttendeeStatus.ACCEPTED]: 'Иду',
  [AttendeeStatus.TENTATIVE]: 'Может быть',
  [AttendeeStatus.DECLINED]: 'Не иду',
};

/** Titles of the question for which occurrences an answer holds. */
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

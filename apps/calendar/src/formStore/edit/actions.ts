import type { RecurrenceRange } from '@quillon/calendar-api';
import type { AttendeeActionStatus } from '../../helpers/attendeeStatus';
import { createAction } from '../../utils/actions';
import { EEditEventActions } from '../eventActionTypes';

/** An answer to an invitation, as the store's actions carry it. */
export type ReactionText = Exclude<AttendeeActionStatus, 'needs-action'>;

/** An answer as front ends around the store hear of it. They know the third one by this spelling. */
export type EventStatusAction = 'accept' | 'decline' | 'tentate';

interface StatusPayload {
  action: EventStatusAction;
  /** The occurrences for which the answer holds; absent when nobody was asked. */
  recurrenceRange?: RecurrenceRange;
}

export const editActionCreators = {
  /** Asks the store to send an answer for the event that its form shows. */
  acceptEventStart: createAction(EEditEventActions.ACCEPT_EVENT_START, (reaction: ReactionText) => reaction),
  /** An answer was sent. */
  setStatus: createAction(EEditEventActions.SET_STATUS, (status: StatusPayload) => status),
  /** An answer was sent, and what had to follow it is done. */
  updateSuccess: createAction(EEditEventActions.UPDATE_SUCCESS),
};

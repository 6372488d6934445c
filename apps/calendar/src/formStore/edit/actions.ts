import type {
  Access,
  AttendeeStatus,
  DeleteEventInput,
  EventLocation,
  EventSource,
  InviteMessageAttach,
  InviteMessageInfo,
  RecurrenceRange,
  ReminderRecord,
  UID,
} from '@quillon/calendar-api';
import type { EditFields } from '../../helpers/eventForm/EditFields';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { createAction } from '../../utils/actions';
import { EEditEventActions } from '../eventActionTypes';
import type { EditEventState, EventPerson, ReactionText, StoreEventUpdate } from './types';

/** A response to an invitation, as reported to the front ends around the store. They rely on the spelling "tentate". */
export type EventStatusAction = 'accept' | 'decline' | 'tentate';

interface StatusPayload {
  action: EventStatusAction;
  /** The occurrences that the response applies to. Undefined if the user wasn't asked. */
  recurrenceRange?: RecurrenceRange;
}

/** An event that a front end opens in the form. */
export interface EditRenderPayload {
  calendar: UID;
  organizer: EventPerson;
  from: Date;
  /** Exclusive: all-day events end at 00:00 after their last day. */
  to: Date;
  fullDay?: boolean;
  isVirtual?: boolean;
  status?: AttendeeStatus;
  /** In ISO 8601 basic form. */
  recurrenceId?: string | null;
  attendees?: EventPerson[];
  attendeesCount?: number;
  title?: string;
  description?: string;
  location?: EventLocation;
  call?: string;
  phone?: string;
  reminders?: ReminderRecord[];
  recurrence?: RecurrenceRule;
  inviteMessageAttaches?: InviteMessageAttach[];
  inviteMessageInfo?: InviteMessageInfo;
  source?: EventSource;
}

export interface SubmitPayload {
  /** Saves the change. If undefined, the legacy front end saves it. */
  gqlHandleSubmit?: (save: {
    event: StoreEventUpdate;
    updatedFields: EditFields[];
    closeForm: unknown;
  }) => void;
  /** Passed to `gqlHandleSubmit` unchanged. */
  closeForm?: unknown;
}

const Types = EEditEventActions;

export const editActionCreators = {
  startEdit: createAction(Types.START, (event: Partial<EditEventState>) => event),
  editRender: createAction(Types.EDIT_RENDER, (event: EditRenderPayload) => event),
  setAccess: createAction(Types.SET_ACCESS, (access: Access) => access),
  editCancel: createAction(Types.EDIT_CANCEL),
  editSuccess: createAction(Types.EDIT_SUCCESS),
  editError: createAction(Types.EDIT_ERROR),
  clickMore: createAction(Types.CLICK_MORE),
  setMorePramsMenuPlacement: createAction(
    Types.SET_MORE_PARAMS_MENU_PLACEMENT,
    (placement: string) => placement,
  ),
  /** Sends a response to the invitation in the form. */
  acceptEventStart: createAction(Types.ACCEPT_EVENT_START, (reaction: ReactionText) => reaction),
  acceptEventLoading: createAction(Types.ACCEPT_EVENT_LOADING, (reaction: ReactionText) => reaction),
  acceptEventSuccess: createAction(Types.ACCEPT_EVENT_SUCCESS, (reaction: ReactionText) => reaction),
  acceptEventError: createAction(Types.ACCEPT_EVENT_ERROR),
  showSubmitButtons: createAction(Types.SHOW_SUBMIT_BUTTONS),
  showAcceptButtons: createAction(Types.SHOW_ACCEPT_BUTTONS),
  hideAcceptButtons: createAction(Types.HIDE_ACCEPT_BUTTONS),
  /** From now on, changes in the form don't hide the reaction buttons. */
  disableHideAcceptButtons: createAction(Types.DISABLE_HIDE_ACCEPT_BUTTONS),
  enableHideAcceptButtons: createAction(Types.ENABLE_HIDE_ACCEPT_BUTTONS),
  deleteEvent: createAction(
    Types.DELETE_EVENT,
    (handleDelete?: (event: DeleteEventInput) => void) => handleDelete,
  ),
  markEventSpam: createAction(
    Types.MARK_EVENT_SPAM,
    (handleSpam?: (event: { uid: UID; calendar: UID }) => void) => handleSpam,
  ),
  editSubmit: createAction(Types.SUBMIT, (submit: SubmitPayload) => submit),
  updateStart: createAction(Types.UPDATE_START, (update: unknown) => update),
  /** A response to the invitation was sent, and all follow-up steps are done. */
  updateSuccess: createAction(Types.UPDATE_SUCCESS),
  updateError: createAction(Types.UPDATE_ERROR),
  setLoading: createAction(Types.SET_LOADING, (isLoading: boolean) => isLoading),
  /** Stores the form's current state, with which `editSubmit` compares the form later. */
  savePrevFormState: createAction(Types.SAVE_PREV_FORM_STATE),
  /** A response to the invitation was sent. */
  setStatus: createAction(Types.SET_STATUS, (status: StatusPayload) => status),
  deleteEventSuccess: createAction(Types.DELETE_EVENT_SUCCESS, (deletion: unknown) => deletion),
};

import { EFormActions } from '../eventForm/formActions';
import { type AttendeesAction, ECreateEventAttendeesAction } from './actions';

/** E-mails that the user has removed since the form opened, without duplicates. Saves remove only these attendees. */
export const defaultDeletedAttendeesState: readonly string[] = [];

export function deletedAttendees(
  state = defaultDeletedAttendeesState,
  action: AttendeesAction,
): readonly string[] {
  switch (action.type) {
    case ECreateEventAttendeesAction.SELECT_ATTENDEE:
      return state.includes(action.payload.email)
        ? state.filter((email) => email !== action.payload.email)
        : state;
    case ECreateEventAttendeesAction.DELETE_ATTENDEE:
      return state.includes(action.payload.email) ? state : [...state, action.payload.email];
    case EFormActions.CLEAR_SAVED:
      return defaultDeletedAttendeesState;
    default:
      return state;
  }
}

/*
 * Tracks the edit page's two independent flags, which change separately: loading ends when an edit
 * starts, while the dependencies are reported by the page's epic.
 */
import { isActionOf } from '../../utils/actions';
import { EEditEventActions } from '../eventActionTypes';
import type { StoreAction } from '../StoreAction';
import { editEventPageActionCreators } from './actions';

export interface EditEventPageState {
  isLoading: boolean;
  /** Whether the user and the editable calendars are loaded. */
  isDependenciesLoaded: boolean;
}

export const editEventPageDefaultState: EditEventPageState = { isLoading: true, isDependenciesLoaded: false };

export function editEventPage(state = editEventPageDefaultState, action: StoreAction): EditEventPageState {
  // The start of an edit ends the loading without a separate setLoading action.
  if (action.type === EEditEventActions.START) return { ...state, isLoading: false };
  if (isActionOf(editEventPageActionCreators.setLoading)(action))
    return { ...state, isLoading: action.payload };
  if (isActionOf(editEventPageActionCreators.setDependenciesLoaded)(action)) {
    return { ...state, isDependenciesLoaded: action.payload };
  }
  // Returning the same object for other actions lets subscribers see that nothing changed.
  return state;
}

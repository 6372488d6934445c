import { isActionOf } from '../../utils/actions';
import { EEditEventActions } from '../eventActionTypes';
import type { StoreAction } from '../StoreAction';
import { editEventPageActionCreators } from './actions';

export interface EditEventPageState {
  isLoading: boolean;
  /** The user and the calendars that an event can go to are known. */
  isDependenciesLoaded: boolean;
}

export const editEventPageDefaultState: EditEventPageState = { isLoading: true, isDependenciesLoaded: false };

export function editEventPage(state = editEventPageDefaultState, action: StoreAction): EditEventPageState {
  if (action.type === EEditEventActions.START) return { ...state, isLoading: false };
  if (isActionOf(editEventPageActionCreators.setLoading)(action))
    return { ...state, isLoading: action.payload };
  if (isActionOf(editEventPageActionCreators.setDependenciesLoaded)(action)) {
    return { ...state, isDependenciesLoaded: action.payload };
  }
  return state;
}

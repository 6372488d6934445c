import { combineReducers } from 'redux';
import { formActionCreators } from '../helpers/eventForm/formActions';
import { isActionOf } from '../utils/actions';
import { calendars } from './calendars/reducer';
import { context } from './context/reducer';
import { edit } from './edit/reducer';
import { editEventPage } from './editPage/reducer';
import { features } from './features/reducer';
import { flags } from './flags/reducer';
import { form } from './formReducer';
import type { StoreAction } from './StoreAction';

const slices = combineReducers({
  calendars,
  context,
  features,
  flags,
  edit,
  form,
  editEventPage,
});

export type AppState = ReturnType<typeof slices>;

/** When the form of a new event is cleared, keeps the state of an event that is still open in the edit form. */
export function appReducer(state: AppState | undefined, action: StoreAction): AppState {
  const next = slices(state, action);
  const isNewEventCleared =
    state?.form.current === 'create' && isActionOf(formActionCreators.clearSaved)(action);
  return isNewEventCleared ? { ...next, edit: state.edit } : next;
}

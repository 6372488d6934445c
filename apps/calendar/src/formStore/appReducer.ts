import { combineReducers } from 'redux';
import { calendars } from './calendars/reducer';
import { context } from './context/reducer';
import { edit } from './edit/reducer';
import { editEventPage } from './editPage/reducer';
import { features } from './features/reducer';
import { flags } from './flags/reducer';
import { form } from './formReducer';

export const appReducer = combineReducers({
  calendars,
  context,
  features,
  flags,
  edit,
  form,
  editEventPage,
});

export type AppState = ReturnType<typeof appReducer>;

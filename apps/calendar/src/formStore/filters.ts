import type { StateObservable } from 'redux-observable';
import { filter, type MonoTypeOperatorFunction } from 'rxjs';
import type { AppState } from './appReducer';
import { isCreateForm, isEditForm } from './selectors';

/** Lets items pass while the create variant of the form is current. */
export const onlyCreateForm = <T>(states: StateObservable<AppState>): MonoTypeOperatorFunction<T> =>
  filter(() => isCreateForm(states.value));

/** Lets items pass while the edit variant of the form is current. */
export const onlyEditForm = <T>(states: StateObservable<AppState>): MonoTypeOperatorFunction<T> =>
  filter(() => isEditForm(states.value));

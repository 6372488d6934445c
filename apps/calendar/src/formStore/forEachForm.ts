import type { StateObservable } from 'redux-observable';
import { groupBy, mergeMap, type Observable, type OperatorFunction, pipe } from 'rxjs';
import type { FormType } from '../helpers/eventForm/formActions';
import type { AppState } from './appReducer';

/** Handles the items of each form separately, so that one form can't cancel or change the other's pending requests. */
export const forEachForm = <Item, Result>(
  states: StateObservable<AppState>,
  handle: (items: Observable<Item>, form: FormType) => Observable<Result>,
): OperatorFunction<Item, Result> =>
  pipe(
    groupBy(() => states.value.form.current),
    mergeMap((items) => handle(items, items.key)),
  );

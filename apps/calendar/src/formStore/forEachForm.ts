import type { StateObservable } from 'redux-observable';
import { groupBy, mergeMap, type Observable, type OperatorFunction, pipe } from 'rxjs';
import type { FormType } from '../helpers/eventForm/formActions';
import type { AppState } from './appReducer';

/** Handles what happens in each form by itself, so that neither ends or changes what the other waits for. */
export const forEachForm = <Item, Result>(
  states: StateObservable<AppState>,
  handle: (items: Observable<Item>, form: FormType) => Observable<Result>,
): OperatorFunction<Item, Result> =>
  pipe(
    groupBy(() => states.value.form.current),
    mergeMap((items) => handle(items, items.key)),
  );

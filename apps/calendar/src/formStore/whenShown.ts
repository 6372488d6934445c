import type { StateObservable } from 'redux-observable';
import {
  filter,
  first,
  map,
  mergeMap,
  type Observable,
  type OperatorFunction,
  pipe,
  startWith,
  withLatestFrom,
} from 'rxjs';
import { formActionCreators } from '../helpers/eventForm/formActions';
import { isActionOf } from '../utils/actions';
import type { AppState } from './appReducer';
import { editActionCreators } from './edit/actions';
import type { StoreAction } from './StoreAction';

const { clearSaved, closeForm, enableForm } = formActionCreators;

/**
 * Gives the actions that answer a request, all or none, to the form that is shown when it is made. If another one is
 * shown by the time of the answer, they wait for the return. A form that was emptied meanwhile, or has another event,
 * gets nothing.
 */
export function whenShown(
  actions: Observable<StoreAction>,
  states: StateObservable<AppState>,
): OperatorFunction<StoreAction[], StoreAction> {
  const { current } = states.value.form;
  const isShown = () => states.value.form.current === current;
  const isLeft = actions.pipe(
    filter(isActionOf(editActionCreators.startEdit, clearSaved)),
    filter(isShown),
    map(() => true),
    startWith(false),
  );
  return pipe(
    mergeMap((answer: StoreAction[]) => {
      // Who returns may be about to open another event, which would be closed with this one.
      const given = !isShown() && answer.some(isActionOf(closeForm)) ? [enableForm()] : answer;
      return states.pipe(
        first(isShown),
        map(() => given),
      );
    }),
    withLatestFrom(isLeft),
    mergeMap(([answer, left]) => (left ? [] : answer)),
  );
}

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
 * Gives the actions that answer a request, all or none, to the form that made it: the shown one, unless another is
 * named. If that form isn't shown by the time of the answer, they wait for the return. When it was emptied meanwhile, or
 * has another event, it gets nothing.
 */
export function whenShown(
  actions: Observable<StoreAction>,
  states: StateObservable<AppState>,
  form = states.value.form.current,
): OperatorFunction<StoreAction[], StoreAction> {
  const isShown = () => states.value.form.current === form;
  const isLeft = actions.pipe(
    // The next event may be named before its form is shown.
    filter((action) =>
      isActionOf(editActionCreators.startEdit)(action)
        ? form === 'edit'
        : isActionOf(clearSaved)(action) && isShown(),
    ),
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

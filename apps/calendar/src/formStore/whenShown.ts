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
 * Delivers the actions that follow from a response to the form that made the request, by default the current one. If
 * that form isn't shown when the response arrives, the actions wait until the user returns to it. If it was cleared or
 * has got another event in the meantime, none of them are dispatched.
 */
export function whenShown(
  actions: Observable<StoreAction>,
  states: StateObservable<AppState>,
  form = states.value.form.current,
): OperatorFunction<StoreAction[], StoreAction> {
  const isShown = () => states.value.form.current === form;
  const isLeft = actions.pipe(
    // The next event may be set before its form is shown.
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
      // The user may return to the form by opening another event, which `closeForm` would close.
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

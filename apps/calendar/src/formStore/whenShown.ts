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
 * Emits the actions that follow from a response, for the form that made the request. If the user has switched to the
 * other form, the actions wait until the user returns. If the requesting form was cleared or has got another event in
 * the meantime, none of them are emitted.
 */
export function whenShown(
  actions: Observable<StoreAction>,
  states: StateObservable<AppState>,
  form = states.value.form.current,
): OperatorFunction<StoreAction[], StoreAction> {
  const isShown = () => states.value.form.current === form;
  const isFormReset = actions.pipe(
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
    mergeMap((followUps: StoreAction[]) => {
      // The user may return to the form by opening another event, which `closeForm` would close.
      const actionsToDeliver =
        !isShown() && followUps.some(isActionOf(closeForm)) ? [enableForm()] : followUps;
      return states.pipe(
        first(isShown),
        map(() => actionsToDeliver),
      );
    }),
    withLatestFrom(isFormReset),
    mergeMap(([followUps, left]) => (left ? [] : followUps)),
  );
}

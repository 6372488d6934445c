import { ofType } from 'redux-observable';
import { ignoreElements, tap } from 'rxjs';
import { ECreateEventsActions } from './eventActionTypes';
import type { StoreHandler } from './StoreHandler';

/** After an event was created, returns to where the client was opened from. */
export const createFormRedirect: StoreHandler = (actions, _states, { externalRouter }) =>
  actions.pipe(
    ofType(ECreateEventsActions.CREATE_SUCCEEDED),
    tap(() => externalRouter.back()),
    ignoreElements(),
  );

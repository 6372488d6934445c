/*
 * Fetches, removes and reports the call link of the form, and starts calls to its attendees. A
 * reset action reaches two handlers: fetchCall drops a pending request, and deleteCall resets the
 * service and emits resetSuccess. That action, like fetchSuccess and changeUrl, then leads to
 * callChanged. callAllEpic emits nothing and reads the attendees and the link from the state when
 * its action arrives.
 */
import { catchError, EMPTY, filter, ignoreElements, map, of, switchMap, tap, withLatestFrom } from 'rxjs';
import { getAttendeesToCall } from '../../helpers/attendees/attendeeActions';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import { onlyEditForm } from '../filters';
import { forEachForm } from '../forEachForm';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType } from '../selectors';
import { whenShown } from '../whenShown';
import { callActionCreators as creators } from './actions';

/** Each form gets only the link that it has requested last, and none if the user has removed the link since then. */
const fetchCall: StoreHandler = (actions, states, { callService }) =>
  actions.pipe(
    filter(isActionOf(creators.fetch, creators.reset)),
    forEachForm(states, (formActions) =>
      formActions.pipe(
        switchMap((action) => {
          // A reset must pass through this switchMap too: it ends the running request of that
          // form, whose link would otherwise still appear after the user has removed it.
          if (!isActionOf(creators.fetch)(action)) return EMPTY;
          // An empty link counts as a failure, just as a thrown error does. Catching inside the
          // inner stream keeps the outer one alive for the next fetch.
          return callService.fetch().pipe(
            map((url) => [url ? creators.fetchSuccess(url) : creators.fetchFailed()]),
            catchError(() => of([creators.fetchFailed()])),
            whenShown(actions, states),
          );
        }),
      ),
    ),
  );

const deleteCall: StoreHandler = (actions, _states, { callService }) =>
  actions.pipe(
    filter(isActionOf(creators.reset)),
    map(() => {
      callService.reset();
      return creators.resetSuccess();
    }),
  );

const callChangedEpic: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.resetSuccess, creators.fetchSuccess, creators.changeUrl)),
    map(() => creators.callChanged()),
  );

/**
 * withLatestFrom drops the action if no user has been received yet.
 */
const callAllEpic: StoreHandler = (actions, states, { userService, callService }) =>
  actions.pipe(
    filter(isActionOf(creators.callAll)),
    onlyEditForm(states),
    withLatestFrom(userService.user),
    tap(([, { email }]) => {
      const { attendees, call } = getFormByType(states.value);
      callService.callTo(getAttendeesToCall(attendees.selected, attendees.organizer, email), call.url);
    }),
    ignoreElements(),
  );

export const callEpic = combineHandlers(fetchCall, deleteCall, callChangedEpic, callAllEpic);

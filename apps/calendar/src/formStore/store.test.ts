/*
 * Runs the form store with stubbed services and checks both the order of the handled actions and
 * the state they leave. Each test starts its own store through `startFormStore`, whose `types`
 * array records the action types as they pass. With `user.next` and `calendars.next` a test
 * decides when data arrives. The expectations directly follow the dispatches, so the handlers have
 * to respond synchronously here.
 */
import { throwError } from 'rxjs';
import { expect, test } from 'vitest';
import { defaultUser } from '../common/user/defaultUser';
import { EFlags } from '../services/EFlags';
import { holidays, locked, personal, shared, startFormStore } from '../testing/startFormStore';
import { fetchCalendars } from './calendars/actions';
import { contextInit } from './context/actions';
import { ECreateEventsActions, EEditEventActions } from './eventActionTypes';
import { getFeatures } from './features/actions';
import { flagsActionCreators } from './flags/actions';
import { sendZorvan } from './sendZorvan';

test('stored flags are loaded first, and the actions at startup are handled in order', () => {
  const { store, types, services } = startFormStore({ storedFlags: [EFlags.CALL_USED] });
  expect(types[0]).toBe('@flags/setStore');
  expect(store.getState().flags).toEqual({ isCallUsed: true });

  // Emptying the array in place keeps the reference that the store records into, and leaves the
  // startup actions out of the comparison below.
  types.length = 0;
  store.dispatch(getFeatures());
  store.dispatch(fetchCalendars());
  store.dispatch(contextInit({ composeEndpoint: 'compose', useNativeSelect: true }));
  expect(types).toEqual([
    '@features/get',
    '@calendars/FETCH_START',
    '@calendars/FETCH_SUCCEEDED',
    '@calendars/FETCH_SUCCEEDED',
    '@context/init',
  ]);
  const { calendars, context } = store.getState();
  expect(calendars).toEqual({ private: [personal], shared: [shared], public: [holidays], locked: [locked] });
  // The `contextInit` payload holds just two of these fields; `isWindows` and
  // `useNativeDatePicker` have to get their values without it.
  expect(context).toEqual({
    isWindows: true,
    composeEndpoint: 'compose',
    useNativeSelect: true,
    useNativeDatePicker: false,
  });
  // Of two default calendars the first one counts.
  expect(services.calendarsService.setActiveCalendar.mock.calls).toEqual([['personal']]);
});

test('features and the edit page wait for the user', () => {
  const { store, user } = startFormStore();
  store.dispatch(getFeatures());
  store.dispatch(fetchCalendars());
  expect(store.getState()).toMatchObject({
    features: { isCallEnabled: true },
    editEventPage: { isDependenciesLoaded: false },
  });
  // Until now calls counted as enabled. The user's own list replaces that, and as it holds just
  // `show-spam-button`, calls become disabled.
  user.next({ ...defaultUser, features: ['show-spam-button'] });
  expect(store.getState()).toMatchObject({
    features: { isCallEnabled: false, isMarkSpamEnabled: true, isNewWebEnabled: false },
    editEventPage: { isDependenciesLoaded: true, isLoading: true },
  });
  store.dispatch({ type: EEditEventActions.START });
  expect(store.getState().editEventPage.isLoading).toBe(false);
});

test('the old calendars are kept if loading fails, and loading can be retried', () => {
  const { store, services, types, calendars } = startFormStore();
  calendars.next([holidays, personal, shared, locked]);
  // Just the next fetch fails. Later ones use the normal stub again, which the retry below relies
  // on.
  services.calendarsService.fetch.mockReturnValueOnce(throwError(() => new Error('offline')));
  types.length = 0;
  store.dispatch(fetchCalendars());
  expect(types).toEqual(['@calendars/FETCH_START', '@calendars/FETCH_FAILED']);
  expect(store.getState().calendars.private).toEqual([personal]);

  // Both retries are still waiting when `types` is emptied, so their start actions aren't
  // compared. One `next` then completes both, which shows that a second fetch doesn't cancel the
  // first.
  store.dispatch(fetchCalendars());
  store.dispatch(fetchCalendars());
  types.length = 0;
  calendars.next([personal]);
  expect(types).toEqual(['@calendars/FETCH_SUCCEEDED', '@calendars/FETCH_SUCCEEDED']);
});

test('a flag is saved on the device before it is set in the store', () => {
  const { store, types } = startFormStore();
  types.length = 0;
  store.dispatch(flagsActionCreators.setFlag(EFlags.CALL_USED));
  expect(types).toEqual(['@flags/set', '@flags/setStore', '@flags/setStoreSuccess']);
  expect(store.getState().flags.isCallUsed).toBe(true);
});

test('counters are sent, and creating an event returns to where the client was opened from', () => {
  const { store, services } = startFormStore();
  store.dispatch(sendZorvan({ label: 'tap', params: { v: 2 } }));
  store.dispatch({ type: EEditEventActions.EDIT_ERROR });
  store.dispatch({ type: ECreateEventsActions.CREATE_SUCCEEDED });
  // Three actions lead to two counters, because `CREATE_SUCCEEDED` sends none and just navigates
  // back.
  expect(services.loggerService.send.mock.calls).toEqual([
    ['tap', { v: 2 }, undefined],
    ['edit-touch_reject'],
  ]);
  expect(services.externalRouter.back).toHaveBeenCalledOnce();
});

test('a failing handler does not stop the others', () => {
  const { store, services } = startFormStore();
  // In redux-observable, an error that escapes an epic ends the root epic and with it all
  // handlers. So the error has to be caught and logged, and the counter sent afterwards proves
  // that the handlers still run.
  services.externalRouter.back.mockImplementation(() => {
    throw new Error('navigation failed');
  });
  store.dispatch({ type: ECreateEventsActions.CREATE_SUCCEEDED });
  expect(services.loggerService.log.error).toHaveBeenCalledOnce();
  store.dispatch(sendZorvan({ label: 'tap' }));
  expect(services.loggerService.send).toHaveBeenCalledOnce();
});

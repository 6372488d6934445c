import { Access, CalendarType, type CalendarWithAttendees, type User } from '@quillon/calendar-api';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { BehaviorSubject, defer, map, NEVER, of, ReplaySubject, tap, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { defaultUser } from '../common/user/defaultUser';
import { EFlags } from '../services/EFlags';
import { HubService } from '../services/HubService';
import { LegacyBrendleService } from '../services/LegacyBrendleService';
import { type AppState, appReducer } from './appReducer';
import { fetchCalendars } from './calendars/actions';
import { contextInit } from './context/actions';
import { ECreateEventsActions, EEditEventActions } from './eventActionTypes';
import { getFeatures } from './features/actions';
import { flagsActionCreators } from './flags/actions';
import { rootEpic } from './rootEpic';
import type { StoreAction } from './StoreAction';
import type { StoreDependencies } from './StoreDependencies';
import { sendZorvan } from './sendZorvan';

const calendar = (uid: string, type: CalendarType, isDefault = false) =>
  ({ uid, type, isDefault, access: Access.FULL }) as CalendarWithAttendees;
const holidays = calendar('holidays', CalendarType.HOLIDAYS);
const personal = calendar('personal', CalendarType.PERSONAL, true);
const shared = calendar('shared', CalendarType.SHARED, true);
const locked = calendar('locked', CalendarType.LOCKED);
const list = [holidays, personal, shared, locked];

/** The store as the client starts it, with services that answer at once. */
function start(storedFlags: EFlags[] | null = null) {
  const user = new ReplaySubject<User>(1);
  const calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  const flags = new BehaviorSubject(storedFlags);
  const services = {
    calendarsService: {
      calendars,
      editableCalendars: calendars,
      activeCalendar: NEVER,
      currentCalendar: NEVER,
      getCalendarById: () => NEVER,
      fetch: vi.fn(() => defer(() => of(list)).pipe(tap((loaded) => calendars.next(loaded)))),
      setActiveCalendar: vi.fn(),
    },
    userService: { user },
    featuresService: { features: user.pipe(map(({ features }) => features)), has: () => false },
    flagsService: { flags, set: vi.fn((flag: EFlags) => flags.next([...(flags.value ?? []), flag])) },
    loggerService: { send: vi.fn(), log: { add: vi.fn(), error: vi.fn() } },
    freeBusyService: { loadForEvent: () => NEVER, getSuggestsFor: () => NEVER },
    contactsService: { search: () => NEVER },
    callService: { fetch: () => NEVER, reset: vi.fn(), callTo: vi.fn() },
    eventsService: {
      changeEvent: () => NEVER,
      reactEvent: () => NEVER,
      deleteEvent: () => NEVER,
      markEventSpam: () => NEVER,
    },
    holidaysService: { fetch: async () => {} },
    hubService: new HubService(),
    legacyBrendleService: new LegacyBrendleService(),
    attendeeAvatarUrl: { getUrl: () => '' },
    externalRouter: { back: vi.fn() },
  } satisfies StoreDependencies;
  const middleware = createEpicMiddleware<StoreAction, StoreAction, AppState, StoreDependencies>({
    dependencies: services,
  });
  const types: string[] = [];
  const store = createStore((state: AppState | undefined, action: StoreAction) => {
    types.push(action.type);
    return appReducer(state, action);
  }, applyMiddleware(middleware));
  types.length = 0;
  middleware.run(rootEpic);
  return { store, services, types, user, calendars };
}

beforeEach(() => {
  vi.stubGlobal('window', { navigator: { platform: 'Win32' } });
  return () => vi.unstubAllGlobals();
});

test('stored flags come first, then what start-up asks for, in its order', () => {
  const { store, types, services } = start([EFlags.CALL_USED]);
  expect(types[0]).toBe('@flags/setStore');
  expect(store.getState().flags).toEqual({ isCallUsed: true });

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
  const { store, user } = start();
  store.dispatch(getFeatures());
  store.dispatch(fetchCalendars());
  expect(store.getState()).toMatchObject({
    features: { isCallEnabled: true },
    editEventPage: { isDependenciesLoaded: false },
  });
  user.next({ ...defaultUser, features: ['show-spam-button'] });
  expect(store.getState()).toMatchObject({
    features: { isCallEnabled: false, isMarkSpamEnabled: true, isNewWebEnabled: false },
    editEventPage: { isDependenciesLoaded: true, isLoading: true },
  });
  store.dispatch({ type: EEditEventActions.START });
  expect(store.getState().editEventPage.isLoading).toBe(false);
});

test('calendars that cannot be loaded leave the old ones, and can be asked for again', () => {
  const { store, services, types, calendars } = start();
  calendars.next(list);
  services.calendarsService.fetch.mockReturnValueOnce(throwError(() => new Error('offline')));
  types.length = 0;
  store.dispatch(fetchCalendars());
  expect(types).toEqual(['@calendars/FETCH_START', '@calendars/FETCH_FAILED']);
  expect(store.getState().calendars.private).toEqual([personal]);

  store.dispatch(fetchCalendars());
  store.dispatch(fetchCalendars());
  types.length = 0;
  calendars.next([personal]);
  expect(types).toEqual(['@calendars/FETCH_SUCCEEDED', '@calendars/FETCH_SUCCEEDED']);
});

test('a flag is stored before the store hears of it', () => {
  const { store, types } = start();
  types.length = 0;
  store.dispatch(flagsActionCreators.setFlag(EFlags.CALL_USED));
  expect(types).toEqual(['@flags/set', '@flags/setStore', '@flags/setStoreSuccess']);
  expect(store.getState().flags.isCallUsed).toBe(true);
});

test('counters and the way back', () => {
  const { store, services } = start();
  store.dispatch(sendZorvan({ label: 'tap', params: { v: 2 } }));
  store.dispatch({ type: EEditEventActions.EDIT_ERROR });
  store.dispatch({ type: ECreateEventsActions.CREATE_SUCCEEDED });
  expect(services.loggerService.send.mock.calls).toEqual([
    ['tap', { v: 2 }, undefined],
    ['edit-touch_reject'],
  ]);
  expect(services.externalRouter.back).toHaveBeenCalledOnce();
});

test('a handler that fails stops alone', () => {
  const { store, services } = start();
  services.externalRouter.back.mockImplementation(() => {
    throw new Error('no way back');
  });
  store.dispatch({ type: ECreateEventsActions.CREATE_SUCCEEDED });
  expect(services.loggerService.log.error).toHaveBeenCalledOnce();
  store.dispatch(sendZorvan({ label: 'tap' }));
  expect(services.loggerService.send).toHaveBeenCalledOnce();
});

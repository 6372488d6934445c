/*
 * Builds the Redux store of the form with its real reducer and epics on top of fake services, and
 * records the type of each action that reaches the reducer. The subjects for the user and the
 * calendars start empty, so a test decides when this data arrives by pushing values into them or
 * by having `fetch` subscribed to. Epics start only after the store exists and the record has been
 * cleared.
 */
import { Access, CalendarType, type CalendarWithAttendees, type User } from '@quillon/calendar-api';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { BehaviorSubject, defer, map, NEVER, of, ReplaySubject, tap } from 'rxjs';
import { vi } from 'vitest';
import { type AppState, appReducer } from '../formStore/appReducer';
import { formsEpic } from '../formStore/formsEpic';
import { createRootEpic } from '../formStore/rootEpic';
import type { StoreAction } from '../formStore/StoreAction';
import type { StoreDependencies } from '../formStore/StoreDependencies';
import type { EFlags } from '../services/EFlags';
import { HubService } from '../services/HubService';
import { LegacyBrendleService } from '../services/LegacyBrendleService';

/**
 * Has only the four fields given here. The cast hides that the others are undefined.
 */
const calendar = (uid: string, type: CalendarType, isDefault = false) =>
  ({ uid, type, isDefault, access: Access.FULL }) as CalendarWithAttendees;

export const holidays = calendar('holidays', CalendarType.HOLIDAYS);
export const personal = calendar('personal', CalendarType.PERSONAL, true);
export const shared = calendar('shared', CalendarType.SHARED, true);
export const locked = calendar('locked', CalendarType.LOCKED);

/**
 * Overrides replace whole services, not single methods, so an override must bring everything that
 * the tested epics use.
 */
type Options = Partial<StoreDependencies> & { storedFlags?: EFlags[] };

/** Starts the form store as the client does, but with services that respond either immediately or never. */
export function startFormStore({ storedFlags, ...overrides }: Options = {}) {
  // Replaces the whole `window`, so only `navigator.platform` can be read from it. The stub isn't
  // removed here.
  vi.stubGlobal('window', { navigator: { platform: 'Win32' } });
  const user = new ReplaySubject<User>(1);
  // Replays the last list to late subscribers, but emits nothing before the first one. `fetch`
  // fills it only when its result is subscribed to, not when it is called.
  const calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  // Null means that no flags are stored, as opposed to an empty list. `set` appends to the value:
  // null becomes [a], then [a, b].
  const flags = new BehaviorSubject(storedFlags ?? null);
  const list = [holidays, personal, shared, locked];
  const services = {
    calendarsService: {
      calendars,
      editableCalendars: calendars,
      activeCalendar: of(personal.uid),
      currentCalendar: NEVER,
      // Ignores the id and finds the personal calendar for any of them.
      getCalendarById: () => of(personal),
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
      // NEVER neither emits nor completes, so a change stays pending. A test that needs a result
      // overrides `eventsService`.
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
  // The returned `services` are the defaults even where an override is in use, so a test must
  // check calls on its own override.
  const middleware = createEpicMiddleware<StoreAction, StoreAction, AppState, StoreDependencies>({
    dependencies: { ...services, ...overrides },
  });
  /** The types of all actions so far, in order. */
  const types: string[] = [];
  // Wrapping the reducer also records the actions that epics emit, since these are dispatched to
  // the store too.
  const store = createStore((state: AppState | undefined, action: StoreAction) => {
    types.push(action.type);
    return appReducer(state, action);
  }, applyMiddleware(middleware));
  // Drops the action with which Redux initialises the store. This happens before the epics run, so
  // that actions they emit on starting are kept. The array is emptied in place because the reducer
  // goes on writing to it.
  types.length = 0;
  middleware.run(createRootEpic(formsEpic));
  return {
    store,
    services,
    types,
    user,
    calendars,
    /** Dispatches an action and returns the types of the actions that follow from it synchronously. */
    getFollowUpTypes(action: StoreAction): string[] {
      // With 3 types recorded, the dispatched action gets index 3 and its consequences start at 4,
      // hence the `+ 1` below.
      const before = types.length;
      store.dispatch(action);
      return types.slice(before + 1);
    },
  };
}

import {
  catchError,
  combineLatest,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  of,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import type { StoreHandler } from '../StoreHandler';
import { isCreateForm } from '../selectors';
import {
  fetchCalendars,
  fetchCalendarsFailed,
  fetchCalendarsSucceed,
  setActiveCalendar as setActiveCalendarAction,
} from './actions';

const fetchEpic: StoreHandler = (actions, _states, { calendarsService }) =>
  actions.pipe(
    filter(isActionOf(fetchCalendars)),
    switchMap(() =>
      calendarsService.fetch().pipe(
        switchMap(() => calendarsService.calendars),
        map(fetchCalendarsSucceed),
        catchError(() => of(fetchCalendarsFailed())),
      ),
    ),
  );

const mapCalendars: StoreHandler = (_actions, _states, { calendarsService }) =>
  calendarsService.calendars.pipe(map(fetchCalendarsSucceed));

const setActiveCalendar: StoreHandler = (actions, _states, { calendarsService }) =>
  actions.pipe(
    filter(isActionOf(setActiveCalendarAction)),
    tap(({ payload }) => calendarsService.setActiveCalendar(payload)),
    ignoreElements(),
  );

export const calendarsEpic = combineHandlers(fetchEpic, mapCalendars, setActiveCalendar);

/**
 * A new event goes to the default calendar until somebody chooses another: lists that are loaded anew leave the choice,
 * unless its calendar is gone. While an opened event is shown, its own calendar is active.
 */
export const setDefaultCalendar: StoreHandler = (_actions, states, { calendarsService }) => {
  const { calendars, currentCalendar } = calendarsService;
  return combineLatest([
    states.pipe(map(isCreateForm), distinctUntilChanged()),
    calendars.pipe(
      map((list) => list.find(({ isDefault }) => isDefault)?.uid),
      distinctUntilChanged(),
    ),
    currentCalendar.pipe(
      map((calendar) => !calendar),
      startWith(false),
      distinctUntilChanged(),
    ),
  ]).pipe(
    tap(([isCreate, defaultUid]) => {
      if (isCreate && defaultUid) calendarsService.setActiveCalendar(defaultUid);
    }),
    ignoreElements(),
  );
};

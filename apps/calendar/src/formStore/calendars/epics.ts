import {
  catchError,
  combineLatest,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  of,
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

/** A new event goes to the default calendar. While an opened event is shown, its own one is active. */
export const setDefaultCalendar: StoreHandler = (_actions, states, { calendarsService }) =>
  combineLatest([calendarsService.calendars, states.pipe(map(isCreateForm), distinctUntilChanged())]).pipe(
    tap(([calendars, isCreate]) => {
      const calendar = calendars.find(({ isDefault }) => isDefault);
      if (calendar && isCreate) calendarsService.setActiveCalendar(calendar.uid);
    }),
    ignoreElements(),
  );

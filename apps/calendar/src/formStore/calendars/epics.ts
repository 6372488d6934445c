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
import { getFormByType, isCreateForm } from '../selectors';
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
 * unless its calendar is gone. A form that is shown again has its own calendar active: the next list would move its
 * event into any other.
 */
export const setDefaultCalendar: StoreHandler = (_actions, states, { calendarsService }) => {
  const { calendars, currentCalendar } = calendarsService;
  const defaultUid = calendars.pipe(
    map((list) => list.find(({ isDefault }) => isDefault)?.uid),
    distinctUntilChanged(),
  );
  const isGone = currentCalendar.pipe(
    map((calendar) => !calendar),
    startWith(false),
    distinctUntilChanged(),
  );
  return states.pipe(
    map(isCreateForm),
    distinctUntilChanged(),
    switchMap((isCreate) =>
      combineLatest([defaultUid, isGone]).pipe(
        map(([uid], index) => {
          const ownUid = getFormByType(states.value).calendars.selectedCalendarOption.value;
          return (index === 0 && ownUid) || (isCreate && uid);
        }),
      ),
    ),
    filter((uid) => typeof uid === 'string'),
    tap((uid) => calendarsService.setActiveCalendar(uid)),
    ignoreElements(),
  );
};

import {
  catchError,
  combineLatest,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  of,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import { onlyCreateForm } from '../filters';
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
 * Adds new events to the default calendar until the user selects another one. Reloaded lists keep that selection,
 * unless its calendar is gone. When a form is shown again, its calendar becomes active again, because each reloaded
 * list moves the form's event to the active calendar.
 */
export const setDefaultCalendar: StoreHandler = (actions, states, { calendarsService }) => {
  const { calendars, currentCalendar } = calendarsService;
  const defaultUid = calendars.pipe(
    map((list) => list.find(({ isDefault }) => isDefault)?.uid),
    distinctUntilChanged(),
  );
  const isActiveCalendarGone = currentCalendar.pipe(
    map((calendar) => !calendar),
    startWith(false),
    distinctUntilChanged(),
  );
  const ownUid = merge(
    states.pipe(
      map(isCreateForm),
      distinctUntilChanged(),
      map(() => getFormByType(states.value).calendars.selectedCalendarOption.value),
    ),
    // The next new event has no selected calendar yet.
    actions.pipe(
      filter(isActionOf(formActionCreators.clearSaved)),
      onlyCreateForm(states),
      map(() => ''),
    ),
  );
  return ownUid.pipe(
    switchMap((own) =>
      combineLatest([defaultUid, isActiveCalendarGone]).pipe(
        map(([uid], index) => (index === 0 && own) || (isCreateForm(states.value) && uid)),
      ),
    ),
    filter((uid) => typeof uid === 'string'),
    tap((uid) => calendarsService.setActiveCalendar(uid)),
    ignoreElements(),
  );
};

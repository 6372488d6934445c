/*
 * Fills the form's calendar choice and passes the user's selection on. The first handler waits
 * until options are requested, then turns the active calendar, the user and the calendar list into
 * four store actions. The second sends a chosen uid to the hub and the calendar service and emits
 * nothing. They share no state of their own and meet only in calendarsService, where one reads the
 * active calendar and the other sets it.
 */
import { CalendarType, type CalendarWithAttendees } from '@quillon/calendar-api';
import { combineLatest, filter, ignoreElements, map, mergeMap, of, switchMap, tap } from 'rxjs';
import { calendarOptionMapper, filterCalendars, isSelectShown } from '../../helpers/calendars';
import { LegacyBrendleFields } from '../../services/LegacyBrendleFields';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import type { StoreHandler } from '../StoreHandler';
import { calendarsActionCreators as creators, type StoreCalendarOption } from './actions';

const toOption = (calendar: CalendarWithAttendees): StoreCalendarOption => ({
  ...calendarOptionMapper(calendar),
  isShared: calendar.type === CalendarType.SHARED,
});

/** Keeps the calendar options up to date once a form has requested them. */
const calendarsOptionsEpic: StoreHandler = (
  actions,
  states,
  { calendarsService, userService, legacyBrendleService },
) =>
  combineLatest([
    actions.pipe(
      filter(isActionOf(creators.getCalendarsOptions)),
      switchMap(() => calendarsService.activeCalendar),
    ),
    userService.user,
    calendarsService.calendars,
  ]).pipe(
    switchMap(([uid, user, calendars]) =>
      calendarsService.getCalendarById(uid).pipe(map((calendar) => [calendar, user, calendars] as const)),
    ),
    mergeMap(([activeCalendar, user, calendars]) => {
      // The form type is read from the state here and isn't an input of combineLatest, so a change
      // of the type alone doesn't recompute the options.
      const formType = states.value.form.current;
      const selectable = filterCalendars(calendars, user, formType);
      // Built from the active calendar itself, not looked up in the filtered list, so there is a
      // default option even if the filter drops that calendar.
      const activeOption = toOption(activeCalendar);
      legacyBrendleService.updateField({ field: LegacyBrendleFields.CALENDAR, value: activeOption.value });
      return of(
        creators.setCalendarsOptions(selectable.map(toOption)),
        creators.setDefaultCalendar(activeOption),
        creators.setSelectShown(isSelectShown(selectable, user, activeCalendar, formType)),
        creators.setLoading(false),
      );
    }),
  );

/**
 * ignoreElements is essential: without it, the handler would emit setCalendarValue again and the
 * middleware would dispatch it in an endless loop.
 */
const setActiveCalendarEpic: StoreHandler = (actions, _states, { hubService, calendarsService }) =>
  actions.pipe(
    filter(isActionOf(creators.setCalendarValue)),
    tap(({ payload: uid }) => {
      hubService.pub('setActiveElementColor', uid);
      calendarsService.setActiveCalendar(uid);
    }),
    ignoreElements(),
  );

/** The selection of a calendar in the form. `calendarsEpic` handles the list of calendars itself. */
export const calendarChoiceEpic = combineHandlers(calendarsOptionsEpic, setActiveCalendarEpic);

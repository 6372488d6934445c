/*
 * Defines the actions that load the calendars and choose the active one: fetchCalendars is
 * answered by a success action with the list or by a failure action without details, and
 * setActiveCalendar carries just a uid.
 */
import type { CalendarWithAttendees, UID } from '@quillon/calendar-api';
import { createAction } from '../../utils/actions';

export enum ECalendarActions {
  FETCH_START = '@calendars/FETCH_START',
  FETCH_SUCCEEDED = '@calendars/FETCH_SUCCEEDED',
  FETCH_FAILED = '@calendars/FETCH_FAILED',
  SET_DEFAULT = '@calendars/SET_DEFAULT',
  SET_ACTIVE = '@calendars/SET_ACTIVE',
}

export const fetchCalendars = createAction(ECalendarActions.FETCH_START);
/**
 * Also sent when the service emits a list by itself, so it can arrive without a preceding
 * fetchCalendars.
 */
export const fetchCalendarsSucceed = createAction(
  ECalendarActions.FETCH_SUCCEEDED,
  (calendars: CalendarWithAttendees[]) => calendars,
);
export const fetchCalendarsFailed = createAction(ECalendarActions.FETCH_FAILED);
export const setActiveCalendar = createAction(ECalendarActions.SET_ACTIVE, (uid: UID) => uid);

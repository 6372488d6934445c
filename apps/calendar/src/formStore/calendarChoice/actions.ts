import type { UID } from '@quillon/calendar-api';
import type { CalendarOption } from '../../helpers/calendars';
import { createAction } from '../../utils/actions';

/** A calendar that an event can belong to. */
export interface StoreCalendarOption extends CalendarOption {
  isShared: boolean;
}

export enum ECalendarsAction {
  GET_CALENDARS_OPTIONS = '@form/calendars/GET_CALENDARS_OPTIONS',
  SET_CALENDARS_OPTIONS = '@form/calendars/SET_CALENDARS_OPTIONS',
  SET_CALENDAR_VALUE = '@form/calendars/SET_CALENDAR_VALUE',
  SET_DEFAULT_CALENDAR = '@form/calendars/SET_DEFAULT_CALENDAR',
  SET_SELECT_SHOWN = '@form/calendars/SET_SELECT_SHOWN',
  SET_LOADING = '@form/calendars/SET_LOADING',
}

const Types = ECalendarsAction;

export const calendarsActionCreators = {
  getCalendarsOptions: createAction(Types.GET_CALENDARS_OPTIONS),
  setCalendarsOptions: createAction(Types.SET_CALENDARS_OPTIONS, (options: StoreCalendarOption[]) => options),
  /** The user has selected a calendar. */
  setCalendarValue: createAction(Types.SET_CALENDAR_VALUE, (uid: UID) => uid),
  /** Selects the active calendar, after it or the list of calendars has changed. */
  setDefaultCalendar: createAction(Types.SET_DEFAULT_CALENDAR, (option: StoreCalendarOption) => option),
  setSelectShown: createAction(Types.SET_SELECT_SHOWN, (isShown: boolean) => isShown),
  setLoading: createAction(Types.SET_LOADING, (isLoading: boolean) => isLoading),
};

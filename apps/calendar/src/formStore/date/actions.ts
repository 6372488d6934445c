/*
 * Defines the actions for the date part of the form: the dates and their zone, the event's length,
 * the times to choose from, the texts of the inputs and some flags. setDate takes a change that
 * still has to be worked out, while setDateStore takes complete dates. The creators hand on their
 * argument unchanged, so all calculation belongs before an action is created or in the code that
 * handles it.
 */
import type { DateChange, DateValues } from '../../helpers/events/prepareDateValues';
import type { TimeOption } from '../../helpers/events/timeOptions';
import { createAction } from '../../utils/actions';
import type { ShownZone } from './shownDates';

/**
 * The values must stay distinct: setDateStore, updateByDate and setFullDayValue carry the same
 * kind of payload, so only the type tells them apart.
 */
export enum EDateTimeActions {
  SET_DATE = '@create/date/SET_DATE',
  SET_DATE_STORE = '@create/date/SET_DATE_STORE',
  SET_ZONE = '@create/date/SET_ZONE',
  /**
   * The length is in milliseconds, so an event from 10:00 to 11:30 has 5400000.
   */
  SET_DURATION = '@create/date/SET_DURATION',
  SET_OPTIONS_FROM = '@create/date/SET_OPTIONS_FROM',
  SET_OPTIONS_TO = '@create/date/SET_OPTIONS_TO',
  SET_SHOW_DATE_TO = '@create/date/SET_SHOW_DATE_TO',
  SET_INPUT_FROM = '@create/date/SET_INPUT_FROM',
  SET_INPUT_TO = '@create/date/SET_INPUT_TO',
  UPDATE_BY_DATE = '@create/date/UPDATE_BY_DATE',
  SET_LOADING = '@create/date/SET_LOADING',
  SET_FULL_DAY = '@create/date/SET_FULL_DAY',
  /**
   * Carries complete dates, unlike SET_FULL_DAY, which carries only the flag.
   */
  SET_FULL_DAY_VALUE = '@create/date/SET_FULL_DAY_VALUE',
  /**
   * The stored end of an all-day event is the start of the day after it: 11 March 00:00 to 13
   * March 00:00 lasts two days, so the end to display is 12 March.
   */
  SET_DATE_TO_PLACEHOLDER = '@create/date/SET_DATE_TO_PLACEHOLDER',
}

const Types = EDateTimeActions;

export const dateActionCreators = {
  /** Dates as the user has entered them. `prepareDateValues` derives the form's dates from them. */
  setDate: createAction(Types.SET_DATE, (change: DateChange) => change),
  setDateStore: createAction(Types.SET_DATE_STORE, (dates: DateValues) => dates),
  /** Sets the time zone of the form's dates. */
  setZone: createAction(Types.SET_ZONE, (zone: ShownZone) => zone),
  setDuration: createAction(Types.SET_DURATION, (milliseconds: number) => milliseconds),
  setOptionsFrom: createAction(Types.SET_OPTIONS_FROM, (options: TimeOption[]) => options),
  setOptionsTo: createAction(Types.SET_OPTIONS_TO, (options: TimeOption[]) => options),
  setShowDateTo: createAction(Types.SET_SHOW_DATE_TO, (isShown: boolean) => isShown),
  setInputFrom: createAction(Types.SET_INPUT_FROM, (text: string) => text),
  setInputTo: createAction(Types.SET_INPUT_TO, (text: string) => text),
  /** Updates the reminders after a change of the dates. */
  updateByDate: createAction(Types.UPDATE_BY_DATE, (dates: DateValues) => dates),
  setLoading: createAction(Types.SET_LOADING, (isLoading: boolean) => isLoading),
  setFullDay: createAction(Types.SET_FULL_DAY, (isFullDay: boolean) => isFullDay),
  setFullDayValue: createAction(Types.SET_FULL_DAY_VALUE, (dates: DateValues) => dates),
  /** The displayed end date, which for all-day events is the last day. */
  setDateToPlaceholder: createAction(Types.SET_DATE_TO_PLACEHOLDER, (date: Date) => date),
};

/*
 * Sorts the loaded calendars into lists by type and keeps them in the store, replacing all lists
 * whenever a new set arrives.
 */
import { CalendarType, type CalendarWithAttendees } from '@quillon/calendar-api';
import { isActionOf } from '../../utils/actions';
import type { StoreAction } from '../StoreAction';
import { fetchCalendarsSucceed } from './actions';

/** The user's calendars by type, each list in the order in which they were loaded. */
export interface CalendarsState {
  private: CalendarWithAttendees[];
  shared: CalendarWithAttendees[];
  public: CalendarWithAttendees[];
  locked: CalendarWithAttendees[];
}

export const defaultCalendarsState: CalendarsState = { private: [], shared: [], public: [], locked: [] };

/**
 * Each list is a filter over the whole input, so a calendar whose type is none of these four
 * appears in no list, and an empty input gives four empty lists.
 */
export const mapCalendarToStore = (calendars: readonly CalendarWithAttendees[]): CalendarsState => {
  const ofType = (type: CalendarType) => calendars.filter((calendar) => calendar.type === type);
  return {
    private: ofType(CalendarType.PERSONAL),
    shared: ofType(CalendarType.SHARED),
    public: ofType(CalendarType.HOLIDAYS),
    locked: ofType(CalendarType.LOCKED),
  };
};

/**
 * Other actions return the same state object, so a failed fetch keeps the calendars that were
 * loaded before.
 */
export const calendars = (state = defaultCalendarsState, action: StoreAction): CalendarsState =>
  isActionOf(fetchCalendarsSucceed)(action) ? mapCalendarToStore(action.payload) : state;

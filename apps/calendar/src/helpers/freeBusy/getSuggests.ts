/*
 * Flattens the attendees' busy times into one list and combines holidays and working days into one
 * predicate, then leaves the search to makeSuggests, which adds the event itself to the busy
 * times.
 */
import type { DateRange, Holiday, WeekDayName } from '@quillon/calendar-api';
import type { AttendeeFreeBusy } from '../attendees/actions';
import { defaultSuggestsLimit } from './constants';
import { createIsHoliday, dateIntervalEncoder, type WorkingTime } from './intervals';
import { makeSuggests } from './makeSuggests';

interface SuggestsOptions {
  eventInterval: DateRange;
  /** Busy times of the people that the slots have to suit. */
  freeBusy: readonly AttendeeFreeBusy[];
  holidays: readonly Pick<Holiday, 'date'>[];
  /** In seconds. */
  duration: number;
  /**
   * 0 gives no slots; if omitted, up to 4 are returned.
   */
  limit?: number;
  userWorkingDays: readonly WeekDayName[];
  userWorkingTime: WorkingTime;
}

/**
 * Intervals of different people may overlap or be out of order here; joinIntervals sorts and
 * merges them later.
 */
export const getBusyIntervals = (freeBusy: readonly AttendeeFreeBusy[]): DateRange[] =>
  freeBusy.flatMap(({ freebusy }) => freebusy.map(dateIntervalEncoder));

/** Free slots near the event. */
export const getSuggests = ({
  eventInterval,
  freeBusy,
  holidays,
  duration,
  limit = defaultSuggestsLimit,
  userWorkingDays,
  userWorkingTime,
}: SuggestsOptions): DateRange[] =>
  makeSuggests(
    eventInterval,
    getBusyIntervals(freeBusy),
    userWorkingTime,
    createIsHoliday(holidays, userWorkingDays),
    duration,
    limit,
  );

import type { DateRange } from '@quillon/calendar-api';
import { addSeconds, differenceInDays, isToday, max } from 'date-fns';
import { defaultSuggestsLimit, suggestsGap, totalDaysSearchLimit, workingDaysSearchLimit } from './constants';
import {
  type DayOffPredicate,
  isEventTooLong,
  isFree,
  isWithinWorkingDay,
  joinIntervals,
  makeDateTimeIntervals,
  setTime,
  type WorkingTime,
} from './intervals';

const LAST_DAY = totalDaysSearchLimit - 2;

/** The current time, rounded to the nearest half hour. */
function getRoundedNow(): Date {
  const now = new Date();
  now.setMinutes(Math.round(now.getMinutes() / 30) * 30, 0, 0);
  return now;
}

/** Returns the start of work on the event's day or, if that is today, the rounded current time if it is later. */
export function getStart(eventStart: Date, workingTime: WorkingTime): Date {
  const workingStart = setTime(eventStart, workingTime.from);
  return isToday(eventStart) ? max([getRoundedNow(), workingStart]) : workingStart;
}

/**
 * Finds `limit` free slots of `duration` seconds near the event, which itself counts as busy. Returns an empty array if
 * the event is longer than 20 hours, the working hours are invalid, or the next 12 days have fewer free slots.
 */
export function makeSuggests(
  event: DateRange,
  busyIntervals: readonly DateRange[],
  workingTime: WorkingTime,
  isHoliday: DayOffPredicate,
  duration: number,
  limit = defaultSuggestsLimit,
): DateRange[] {
  const hasWorkingHours = setTime(event.from, workingTime.from) < setTime(event.from, workingTime.to);
  if (!limit || !hasWorkingHours || isEventTooLong(event)) return [];

  const busyTimes = joinIntervals([event, ...busyIntervals]);
  const initialStart = getStart(event.from, workingTime);
  const found: DateRange[] = [];
  let dayCount = 0;
  for (let start = initialStart; dayCount <= LAST_DAY; start = addSeconds(start, limit * suggestsGap)) {
    const isFirstWeek = dayCount < workingDaysSearchLimit;
    const isStartDayOff = isHoliday(start);
    const days = differenceInDays(start, initialStart);
    if (isStartDayOff && isFirstWeek) {
      if (days > LAST_DAY) return [];
      continue;
    }
    const free = makeDateTimeIntervals(start, duration, suggestsGap, limit).filter(
      (slot) => isFree(slot, busyTimes, isHoliday) && (!isFirstWeek || isWithinWorkingDay(slot, workingTime)),
    );
    found.push(...free);
    if (found.length >= limit) return found.slice(0, limit);
    // A day off decreases the count, so the search can return to working hours for a while.
    dayCount = isStartDayOff ? dayCount - 1 : days;
  }
  return [];
}

import {
  addDays,
  addHours,
  addMilliseconds,
  addMinutes,
  differenceInCalendarDays,
  isEqual,
  set,
  startOfDay,
} from 'date-fns';

/** The dates of an event in local time. `to` is exclusive. */
export interface DateValues {
  from: Date;
  to: Date;
  fullDay: boolean;
}

/** An event's dates after the user has changed one of them. */
export interface DateChange extends DateValues {
  inputType: 'dateFrom' | 'dateTo' | 'timeFrom' | 'timeTo';
}

/** Duration of an event whose length can't be derived from its previous dates. */
export const NEW_EVENT_MINUTES = 30;

type Interval = Pick<DateValues, 'from' | 'to'>;

const LAST_MINUTE = { hours: 23, minutes: 59 };

const isLastMinute = (date: Date) =>
  date.getHours() === LAST_MINUTE.hours && date.getMinutes() === LAST_MINUTE.minutes;

/** When clocks go back, one hour occurs twice. If the end is before the start in the first, moves it to the second. */
function resolveRepeatedHour(from: Date, to: Date): Date {
  const later = addHours(to, 1);
  return to < from && later.getHours() === to.getHours() ? later : to;
}

/** Moves the start before the new end: back by the event's length, or further if that isn't enough. */
function moveStartBack({ from, to }: Interval, goBack: (date: Date) => Date): Interval {
  const earlier = goBack(from);
  return { from: earlier < to ? earlier : goBack(to), to };
}

function changeTimes({ from, to, inputType }: DateChange, current: Interval): Interval {
  const duration = current.to.getTime() - current.from.getTime();
  const isEndChanged = inputType === 'dateTo' || inputType === 'timeTo';
  // Otherwise, a 24-hour event would have no length once its end date is set to its first day.
  if (inputType === 'dateTo' && isEqual(to, from)) return { from, to: addMinutes(from, NEW_EVENT_MINUTES) };
  if (isEndChanged && to >= from) return { from, to };
  if (inputType === 'dateTo') {
    return moveStartBack({ from, to }, (date) => addMilliseconds(date, -duration));
  }
  const end = addMilliseconds(from, duration);
  return { from, to: isLastMinute(to) ? set(end, LAST_MINUTE) : end };
}

/** Counts in days, because a day with a clock change has 23 or 25 hours. */
function changeDays({ from, to, inputType }: DateChange, current: Interval): Interval {
  const length = Math.max(1, differenceInCalendarDays(current.to, current.from));
  if (inputType === 'dateTo') {
    return to > from ? { from, to } : moveStartBack({ from, to }, (date) => addDays(date, -length));
  }
  // If the start is moved past the event's last day, the event becomes one day long.
  return { from, to: addDays(from, from < to ? length : 1) };
}

/**
 * Returns an event's dates after a change. Changing the start moves the end as well. A changed end is kept, unless a
 * new time is before the start, or a new date makes the end of a timed event equal to its start. All-day events start
 * and end at midnight. Invalid dates are corrected, never rejected.
 */
export function prepareDateValues(change: DateChange, current: Interval): DateValues {
  const { from, to, fullDay } = change;
  if (!fullDay) return { ...changeTimes({ ...change, to: resolveRepeatedHour(from, to) }, current), fullDay };
  const days = changeDays({ ...change, from: startOfDay(from), to: startOfDay(to) }, current);
  // Adding days keeps the time of day, which is 01:00 on a day whose midnight is skipped by a clock change.
  return { from: startOfDay(days.from), to: startOfDay(days.to), fullDay };
}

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

/** When an event takes place, in local time. The end is the first moment after it. */
export interface DateValues {
  from: Date;
  to: Date;
  fullDay: boolean;
}

/** An event's dates, of which one side has been changed. */
export interface DateChange extends DateValues {
  inputType: 'dateFrom' | 'dateTo' | 'timeFrom' | 'timeTo';
}

/** How long an event is of which nobody has said it. */
export const NEW_EVENT_MINUTES = 30;

type Interval = Pick<DateValues, 'from' | 'to'>;

const LAST_MINUTE = { hours: 23, minutes: 59 };

const isLastMinute = (date: Date) =>
  date.getHours() === LAST_MINUTE.hours && date.getMinutes() === LAST_MINUTE.minutes;

/** In autumn the clock shows one hour twice. An end that lies before the start in the first one is meant in the second. */
function toEndAfter(from: Date, to: Date): Date {
  const later = addHours(to, 1);
  return to < from && later.getHours() === to.getHours() ? later : to;
}

/** The start for an end that is set before it: earlier by the event's length, or by more where that is too little. */
function moveStartBack({ from, to }: Interval, goBack: (date: Date) => Date): Interval {
  const earlier = goBack(from);
  return { from: earlier < to ? earlier : goBack(to), to };
}

function changeTimes({ from, to, inputType }: DateChange, current: Interval): Interval {
  const duration = current.to.getTime() - current.from.getTime();
  const isEndChanged = inputType === 'dateTo' || inputType === 'timeTo';
  // Else an event of 24 hours that is to end on its first day would have no length.
  if (inputType === 'dateTo' && isEqual(to, from)) return { from, to: addMinutes(from, NEW_EVENT_MINUTES) };
  if (isEndChanged && to >= from) return { from, to };
  if (inputType === 'dateTo') {
    return moveStartBack({ from, to }, (date) => addMilliseconds(date, -duration));
  }
  const end = addMilliseconds(from, duration);
  return { from, to: isLastMinute(to) ? set(end, LAST_MINUTE) : end };
}

/** Counts in days, since one with a clock change has 23 or 25 hours. */
function changeDays({ from, to, inputType }: DateChange, current: Interval): Interval {
  const length = Math.max(1, differenceInCalendarDays(current.to, current.from));
  if (inputType === 'dateTo') {
    return to > from ? { from, to } : moveStartBack({ from, to }, (date) => addDays(date, -length));
  }
  // A start behind the event's last day begins a single day.
  return { from, to: addDays(from, from < to ? length : 1) };
}

/**
 * The dates that an event gets by a change. A start takes the end with it; an end stays where it is set, unless an end
 * time is before the start; full days begin and end at midnight. Nothing is refused, only corrected.
 */
export function prepareDateValues(change: DateChange, current: Interval): DateValues {
  const { from, to, fullDay } = change;
  if (!fullDay) return { ...changeTimes({ ...change, to: toEndAfter(from, to) }, current), fullDay };
  const days = changeDays({ ...change, from: startOfDay(from), to: startOfDay(to) }, current);
  // Days are added to clock times, and a midnight that a clock change leaves out is an hour late.
  return { from: startOfDay(days.from), to: startOfDay(days.to), fullDay };
}

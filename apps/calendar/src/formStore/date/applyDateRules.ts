import { addDays, differenceInCalendarDays, differenceInDays, isSameDay, set } from 'date-fns';
import type { DateInputType, DateValues } from './actions';

interface DateChange {
  change: DateValues & { inputType: DateInputType };
  /** The dates as the form has them. */
  stored: DateValues;
  /** The event's length in milliseconds. */
  duration: number;
}

const later = (date: Date, milliseconds: number) => new Date(date.getTime() + milliseconds);
const toDayStart = (date: Date) => set(date, { hours: 0, minutes: 0, seconds: 0 });

/** What the form's dates become when somebody enters one of them: the event keeps its length where it can. */
export function applyDateRules({ change, stored, duration }: DateChange): DateValues {
  const { inputType } = change;
  let { from, to, fullDay } = change;
  const isEndInput = inputType === 'dateTo' || inputType === 'timeTo';

  if (fullDay && inputType === 'dateFrom') {
    const isOneDay = isSameDay(from, later(from, duration)) || isSameDay(from, to) || to < from;
    if (isOneDay) return { from, to: set(addDays(from, 1), { hours: to.getHours() }), fullDay };
  }

  if (Math.abs(differenceInDays(to, from)) < 1) fullDay = false;
  // Dates that came back as they were given out are not new, others are, even for the same moment.
  if ((stored.fullDay || fullDay) && (from !== stored.from || to !== stored.to)) {
    from = toDayStart(from);
    to = toDayStart(to);
  }

  // Days, not hours: a clock change must not move a full day to another hour.
  const days = Math.max(1, differenceInCalendarDays(stored.to, stored.from));
  const getEnd = (start: Date) => (fullDay ? addDays(start, days) : later(start, duration));
  const getStart = (end: Date) => (fullDay ? addDays(end, -days) : later(end, -duration));

  if (to < from && inputType === 'dateTo') {
    const moved = getStart(from);
    return { from: moved < to ? moved : getStart(to), to, fullDay };
  }
  if (to >= from && isEndInput) return { from, to, fullDay };

  const end = getEnd(from);
  const endsBeforeMidnight = to.getHours() === 23 && to.getMinutes() === 59;
  return { from, to: endsBeforeMidnight ? set(end, { hours: 23, minutes: 59 }) : end, fullDay };
}

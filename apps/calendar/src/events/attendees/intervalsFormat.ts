import type { DateRange } from '@quillon/calendar-api';
import { format, isSameDay } from 'date-fns';
import { ru } from 'date-fns/locale/ru';
import { upperFirst } from 'es-toolkit';

const formatOnlyTime = (date: Date): string => format(date, 'H:mm');

const formatDay = (date: Date): string => upperFirst(format(date, 'EEEEEE', { locale: ru }));

/** "Пт, 8 мая 9:00". */
const formatWithDay = (date: Date): string =>
  `${formatDay(date)}, ${format(date, 'd MMM H:mm', { locale: ru })}`;

/** Formats an interval. Omits the date if it is `day`, and the end's date if it is the same as the start's. */
export function intervalFormat({ from, to }: DateRange, day: Date): string {
  const start = isSameDay(from, day) ? formatOnlyTime(from) : formatWithDay(from);
  const isEndClear = isSameDay(to, day) || (isSameDay(from, to) && !isSameDay(from, day));
  return `${start} - ${isEndClear ? formatOnlyTime(to) : formatWithDay(to)}`;
}

/** Formats a list of intervals. Omits today's date, and the date of an interval on the same day as the previous one. */
export const intervalsFormat = (intervals: readonly DateRange[], today = new Date()): string[] =>
  intervals.map((interval, index) => {
    const previous = intervals[index - 1];
    const isNeighbour =
      previous !== undefined &&
      [previous.to, interval.from, interval.to].every((date) => isSameDay(date, previous.from));
    return intervalFormat(interval, isNeighbour ? previous.from : today);
  });

import { type DateRange, HOURS_IN_DAY, MINUTES_IN_DAY, MINUTES_IN_HOUR } from '@quillon/calendar-api';
import {
  addHours,
  addMinutes,
  differenceInMinutes,
  endOfDay,
  format,
  isEqual,
  isSameDay,
  startOfDay,
} from 'date-fns';
import { ru } from 'date-fns/locale/ru';
import { formatTime } from '../dateFormat';

const STEP_IN_MINUTES = 30;

/** An option of a time select. */
export interface TimeOption {
  text: string;
  value: Date;
  selected: boolean;
  /** Only the time. Absent for "Больше 24 ч.". */
  shortLabel?: string;
}

function makeOptions(
  start: Date,
  end: Date,
  selected: Date,
  getText: (time: Date) => string = formatTime,
): TimeOption[] {
  const options: TimeOption[] = [];
  for (let time = start; time < end; time = addMinutes(time, STEP_IN_MINUTES)) {
    options.push({
      text: getText(time),
      value: time,
      selected: isEqual(time, selected),
      shortLabel: formatTime(time),
    });
  }
  return options;
}

/** Start times for the day of `from`, every half hour, aligned to the minutes of `from`. */
export function getDateFromOptions(from: Date): TimeOption[] {
  const minutes = from.getMinutes();
  return makeOptions(addMinutes(startOfDay(from), minutes), addMinutes(endOfDay(from), minutes), from);
}

/** "10:30 (30 мин.)", "11:30 (1.5 ч.)"; prefixed with the date if it isn't the day of `from`. */
export function getOptionToText(currentTime: Date, from: Date, showDuration: boolean): string {
  const time = formatTime(currentTime);
  if (!showDuration || currentTime < from) return time;
  const date = isSameDay(currentTime, from) ? '' : `${format(currentTime, 'd MMM', { locale: ru })} `;
  const minutes = differenceInMinutes(currentTime, from);
  const duration =
    minutes < MINUTES_IN_HOUR ? `${minutes} мин.` : `${Number((minutes / MINUTES_IN_HOUR).toFixed(1))} ч.`;
  return `${date}${time} (${duration})`;
}

/** End times within 24 hours of the start, with durations. For longer events, the times of the last day. */
export function getDateToOptions({ from, to }: DateRange): TimeOption[] {
  if (differenceInMinutes(to, from) >= MINUTES_IN_DAY) {
    return makeOptions(addMinutes(startOfDay(to), from.getMinutes()), endOfDay(to), to);
  }
  const nextDay = addHours(from, HOURS_IN_DAY);
  return [
    ...makeOptions(from, nextDay, to, (time) => getOptionToText(time, from, true)),
    { text: 'Больше 24 ч.', value: nextDay, selected: false },
  ];
}

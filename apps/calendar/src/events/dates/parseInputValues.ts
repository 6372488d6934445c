import { isSameDay } from 'date-fns';
import { formatTime } from '../../helpers/dateFormat';

/*
 * In autumn the clock shows one hour twice, and what is computed there is the first of two moments. A date that keeps its
 * text keeps its moment, too.
 */

/** The day of a date field's value, "2026-03-20", at the time of the date. */
export function parseInputDateValue(date: Date, value: string): Date {
  const [year, month, day] = value.split('-').map(Number);
  if (year === undefined || month === undefined || day === undefined) {
    throw new Error('Incorrect string passed');
  }
  const result = new Date(date);
  result.setFullYear(year, month - 1, day);
  return isSameDay(result, date) ? date : result;
}

/** The time of a time field's value, "09:30", on the day of the date. */
export function parseInputTimeValue(date: Date, value: string): Date {
  const [hours = 0, minutes = 0] = value.split(':').map(Number);
  const result = new Date(date);
  result.setHours(hours, minutes);
  return formatTime(result) === formatTime(date) ? date : result;
}

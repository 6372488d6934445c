import { isSameDay } from 'date-fns';
import { formatTime } from '../../helpers/dateFormat';

/*
 * When daylight saving time ends, one hour occurs twice, and computed dates are always in the first one. Therefore the
 * original date is returned if its text hasn't changed.
 */

/** Returns `date` with its day set to a date field's value, such as "2026-03-20". */
export function parseInputDateValue(date: Date, value: string): Date {
  const [year, month, day] = value.split('-').map(Number);
  if (year === undefined || month === undefined || day === undefined) {
    throw new Error('Incorrect string passed');
  }
  const result = new Date(date);
  result.setFullYear(year, month - 1, day);
  return isSameDay(result, date) ? date : result;
}

/** Returns `date` with its time set to a time field's value, such as "09:30". */
export function parseInputTimeValue(date: Date, value: string): Date {
  const [hours = 0, minutes = 0] = value.split(':').map(Number);
  const result = new Date(date);
  result.setHours(hours, minutes);
  return formatTime(result) === formatTime(date) ? date : result;
}

import { isValid, set } from 'date-fns';
import { formatTime } from '../../helpers/dateFormat';

/** Returns `date` with its time set to a typed text, such as "9:05" or "09:5". Undefined if the text is invalid. */
export function validateTimeInput(text: string, date: Date): Date | undefined {
  const [, hours, minutes] = /^(\d{1,2}):(\d{1,2})\s*$/.exec(text)?.map(Number) ?? [];
  if (hours === undefined || minutes === undefined || hours > 23 || minutes > 59) return undefined;
  const time = set(date, { hours, minutes, seconds: 0, milliseconds: 0 });
  // Keep `date` if its text hasn't changed. When daylight saving time ends, one hour occurs twice, and `time` is always
  // in the first one.
  if (formatTime(time) === formatTime(date)) return date;
  return isValid(time) ? time : undefined;
}

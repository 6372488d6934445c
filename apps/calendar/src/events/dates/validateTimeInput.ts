import { isValid, set } from 'date-fns';
import { formatTime } from '../../helpers/dateFormat';

/** The time that a typed text names, "9:05" or "09:5", on the day of the date. */
export function validateTimeInput(text: string, date: Date): Date | undefined {
  const [, hours, minutes] = /^(\d{1,2}):(\d{1,2})\s*$/.exec(text)?.map(Number) ?? [];
  if (hours === undefined || minutes === undefined || hours > 23 || minutes > 59) return undefined;
  const time = set(date, { hours, minutes, seconds: 0, milliseconds: 0 });
  // As it was, the text keeps its moment: in autumn the clock shows one hour twice, and the computed one is the first.
  if (formatTime(time) === formatTime(date)) return date;
  return isValid(time) ? time : undefined;
}

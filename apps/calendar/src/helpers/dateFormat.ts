import { format, isSameYear, isToday, isTomorrow } from 'date-fns';
import { ru } from 'date-fns/locale/ru';

/** "сегодня", "завтра" or the weekday's name. */
export function formatWeekday(date: Date): string {
  if (isToday(date)) {
    return 'сегодня';
  }
  return isTomorrow(date) ? 'завтра' : format(date, 'eeee', { locale: ru }).toLowerCase();
}

/** "5 марта"; with the year when it is not the current one. */
export const formatMonthDate = (date: Date): string =>
  format(date, isSameYear(date, new Date()) ? 'd MMMM' : 'd MMMM yyyy', { locale: ru }).toLowerCase();

const pad = (value: number) => String(value).padStart(2, '0');

/** "09:05". Doesn't use the date library, for speed: screens show hundreds of these. */
export const formatTime = (date: Date): string => `${pad(date.getHours())}:${pad(date.getMinutes())}`;

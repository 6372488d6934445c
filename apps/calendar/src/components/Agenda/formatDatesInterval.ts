/*
 * Formats a date range in Russian, leaving out the first month if both dates share month and year.
 */
import { format, isSameMonth } from 'date-fns';
import { ru } from 'date-fns/locale/ru';

const locale = { locale: ru };

/** "3 - 10 мая", or "28 апреля - 5 мая". */
export const formatDatesInterval = (from: Date, to: Date): string =>
  `${format(from, isSameMonth(from, to) ? 'd' : 'd MMMM', locale)} - ${format(to, 'd MMMM', locale)}`.toLowerCase();

import type { DateRange } from '@quillon/calendar-api';
import { endOfDay, startOfDay } from 'date-fns';

export interface DayParams {
  year: string;
  /** Counted from 1. */
  month: string;
  day: string;
}

/** Returns the day of a URL, or today if the URL is invalid. Months and days that are too large roll over. */
export function getDayInterval({ year, month, day }: DayParams): DateRange {
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  const shown = Number.isNaN(date.getTime()) ? new Date() : date;
  return { from: startOfDay(shown), to: endOfDay(shown) };
}

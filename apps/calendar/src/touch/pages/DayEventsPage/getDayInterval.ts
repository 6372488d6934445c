import type { DateRange } from '@quillon/calendar-api';
import { endOfDay, startOfDay } from 'date-fns';

export interface DayParams {
  year: string;
  /** From 1. */
  month: string;
  day: string;
}

/** The day of an address; today when that names none. Months and days beyond the last one roll over. */
export function getDayInterval({ year, month, day }: DayParams): DateRange {
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  const shown = Number.isNaN(date.getTime()) ? new Date() : date;
  return { from: startOfDay(shown), to: endOfDay(shown) };
}

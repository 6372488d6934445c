/** The columns of a calendar page: Monday is 1, Sunday is 7. */
export const weekdays = [1, 2, 3, 4, 5, 6, 7] as const;

export const WEEKS_ON_PAGE = 6;

export const startOfDay = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const startOfMonth = (date: Date): Date => new Date(date.getFullYear(), date.getMonth());

export const isSameDay = (a: Date, b: Date): boolean => startOfDay(a).getTime() === startOfDay(b).getTime();

export const isSameMonth = (a: Date, b: Date): boolean =>
  startOfMonth(a).getTime() === startOfMonth(b).getTime();

/** Returns 1 for Monday to 7 for Sunday. */
export const getWeekday = (date: Date): number => date.getDay() || 7;

/** Returns the date that many days later, at the same time of day. */
export function addDays(date: Date, days: number): Date {
  const result = new Date(date);
  result.setDate(date.getDate() + days);
  return result;
}

/** Returns six weeks from the one with the first day of the month. Each day has the time of day of `monthDate`. */
export function generateWeeks(monthDate: Date): Date[][] {
  // Each day is computed from `monthDate`, so that a time shifted by a clock change doesn't carry over to other days.
  const beforeFirstWeek = 1 - monthDate.getDate() - getWeekday(startOfMonth(monthDate));
  return Array.from({ length: WEEKS_ON_PAGE }, (_, week) =>
    weekdays.map((weekday) => addDays(monthDate, beforeFirstWeek + 7 * week + weekday)),
  );
}

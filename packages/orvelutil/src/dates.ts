/**
 * Helpers for calendar days in the local time zone, and conversions between dates and Unix
 * seconds. Functions that return a date create a new one, so the argument keeps its value.
 */
export const SECONDS_IN_THE_DAY = 86_400;
export const MILLISECONDS_IN_THE_DAY = SECONDS_IN_THE_DAY * 1000;

export const isSameDate = (a: Date, b: Date) => a.toDateString() === b.toDateString();

export const isDateToday = (date: Date) => isSameDate(date, new Date());

const isTodayAfter = (date: Date, shift: number) => isDateToday(new Date(date.getTime() + shift));

export const isDateYesterday = (date: Date) => isTodayAfter(date, MILLISECONDS_IN_THE_DAY);

export const isDateTomorrow = (date: Date) => isTodayAfter(date, -MILLISECONDS_IN_THE_DAY);

/**
 * `setDate` carries over into other months: 31 January plus 1 sets day 32, which is 1 February.
 * Negative `days` go back in the same way, and the local time of day is kept.
 */
export const addDays = (date: Date, days: number) => {
  const result = new Date(date);
  result.setDate(result.getDate() + days);
  return result;
};

export const getBeginningOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate());

/** The Monday on or before the date, at the date's time. */
export const getStartOfWeek = (date: Date) => addDays(date, -((date.getDay() + 6) % 7));

/**
 * Century years count only if they divide by 400: 2000 is a leap year, 1900 is not.
 */
export const isLeapYear = (year: number) => (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;

/** `month` counts from 1. */
export const getLastDayOfMonth = (year: number, month: number) => {
  if (month === 2) {
    return isLeapYear(year) ? 29 : 28;
  }
  // The pattern of short months flips after July: 4, 6, 9 and 11 have 30 days, while 7 and 8 both
  // have 31.
  const isShort = month > 7 ? month % 2 === 1 : month > 0 && month % 2 === 0;
  return isShort ? 30 : 31;
};

export const createDateFromUnixTimestamp = (seconds: number) => new Date(seconds * 1000);

/**
 * Rounds down to the whole second: 1999 ms gives 1.
 */
export const getUnixTimestampFromDate = (date: Date) => Math.floor(date.getTime() / 1000);

/** Formats the local date for a date input: "2024-03-09". */
export const convertDateToInputFormat = (date: Date) =>
  [
    String(date.getFullYear()).padStart(4, '0'),
    String(date.getMonth() + 1).padStart(2, '0'),
    String(date.getDate()).padStart(2, '0'),
  ].join('-');

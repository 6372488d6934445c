import { intlConfig } from './i18n';
import { memoizeLast } from './memoizeLast';
import { upperCaseFirst } from './upperCaseFirst';

/** An option of the kit's date selectors. */
export interface DateOption {
  label: string;
  value: string;
  clearableValue: false;
}

const FIRST_YEAR = 1901;
const LEAP_YEAR = 2016;
const LONGEST_MONTH = 31;

const option = (value: number, label = String(value)): DateOption => ({
  label,
  value: String(value),
  clearableValue: false,
});

const range = (length: number, from: number, step = 1): number[] =>
  Array.from({ length }, (_, index) => from + index * step);

/** Returns the number of days of a month (1 to 12): 31 for an unknown month, 29 for February of an unknown year. */
export const getMonthMaxDay = memoizeLast((month?: number, year?: number): number =>
  month ? new Date(year || LEAP_YEAR, month, 0).getDate() : LONGEST_MONTH,
);

export const getDayOptions = memoizeLast((month?: number, year?: number): DateOption[] =>
  range(getMonthMaxDay(month, year), 1).map((day) => option(day)),
);

const currentYear = new Date().getFullYear();

/** From the current year, as of page load, down to 1901. */
export const yearOptions: readonly DateOption[] = range(currentYear - FIRST_YEAR + 1, currentYear, -1).map(
  (year) => option(year),
);

export const monthOptions: readonly DateOption[] = range(12, 1).map((month) =>
  option(month, upperCaseFirst(intlConfig.formatDate(new Date(2000, month - 1), { month: 'long' }))),
);

/**
 * Limits a day to the last one of its month. Here months count from 0; -1 and 12 are allowed and stand for December
 * and January.
 */
export const getCorrectMonthDay = (day: number, month: number, year: number): number =>
  Math.min(day, getMonthMaxDay(month + 1, year));

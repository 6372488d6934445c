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

/**
 * The number of days of a month counted from 1. An unknown month may have 31; in an unknown year February may
 * have 29.
 */
export const getMonthMaxDay = memoizeLast((month?: number, year?: number): number =>
  month ? new Date(year || LEAP_YEAR, month, 0).getDate() : LONGEST_MONTH,
);

export const getDayOptions = memoizeLast((month?: number, year?: number): DateOption[] =>
  range(getMonthMaxDay(month, year), 1).map((day) => option(day)),
);

const currentYear = new Date().getFullYear();

/** Years from the current one, as of loading, down to 1901. */
export const yearOptions: readonly DateOption[] = range(currentYear - FIRST_YEAR + 1, currentYear, -1).map(
  (year) => option(year),
);

export const monthOptions: readonly DateOption[] = range(12, 1).map((month) =>
  option(month, upperCaseFirst(intlConfig.formatDate(new Date(2000, month - 1), { month: 'long' }))),
);

/**
 * The day, or the last day of the month where the month is shorter. The month is counted from 0 here; the one
 * before January and the one after December have 31 days, as they should.
 */
export const getCorrectMonthDay = (day: number, month: number, year: number): number =>
  Math.min(day, getMonthMaxDay(month + 1, year));

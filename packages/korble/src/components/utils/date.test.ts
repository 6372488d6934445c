/*
 * Checks month lengths, day limits and the order of the selector options, including missing values
 * and months outside the year.
 */
import { describe, expect, it } from 'vitest';
import { getCorrectMonthDay, getDayOptions, getMonthMaxDay, monthOptions, yearOptions } from './date';

describe('date selectors', () => {
  // An unknown year counts as a leap year, so February offers 29 days.
  it.each([
    [2, 2023, 28],
    [2, 2024, 29],
    [2, undefined, 29],
    [undefined, 2023, 31],
    [12, 2023, 31],
  ])('month %s of %s has %s days', (month, year, days) => {
    expect(getMonthMaxDay(month, year)).toBe(days);
  });

  // Months count from 0 here: 1 is February, hence 29 in 2024. Month -1 becomes 0, which is
  // treated as unknown and gives 31; 12 becomes 13, which Date rolls over to January.
  it.each([
    [31, 1, 2024, 29],
    [15, 1, 2024, 15],
    [31, -1, 2024, 31],
    [31, 12, 2024, 31],
  ])('limits day %s to the length of month %s of %s', (day, month, year, corrected) => {
    expect(getCorrectMonthDay(day, month, year)).toBe(corrected);
  });

  it('offer days, months and years in order', () => {
    const days = getDayOptions(4, 2023);
    expect([days.length, days[0]?.label, days[29]?.value]).toEqual([30, '1', '30']);
    expect(monthOptions.map(({ label }) => label)).toEqual([
      ...['Январь', 'Февраль', 'Март', 'Апрель', 'Май', 'Июнь'],
      ...['Июль', 'Август', 'Сентябрь', 'Октябрь', 'Ноябрь', 'Декабрь'],
    ]);
    expect(monthOptions[11]).toEqual({ label: 'Декабрь', value: '12', clearableValue: false });
    expect(yearOptions[yearOptions.length - 1]?.value).toBe('1901');
    expect(Number(yearOptions[0]?.value) - Number(yearOptions[1]?.value)).toBe(1);
  });
});

/*
 * Builds a calendar of days off and transferred working days from a fixed table of dates.
 * `holidaysBetween` has `daysOfYear` compute each year that the range touches in full, then cuts
 * the result to the bounds. Dates are handled as UTC midnights and returned as "YYYY-MM-DD" text.
 */
import { type Holiday, HolidayKind, MILLISEC_IN_DAY } from '@quillon/calendar-api';

/** Public holidays by month and day. */
export const holidayNames: Record<string, string> = {
  '01-01': 'Новый год',
  '01-02': 'Новогодние каникулы',
  '01-03': 'Новогодние каникулы',
  '01-04': 'Новогодние каникулы',
  '01-05': 'Новогодние каникулы',
  '01-06': 'Новогодние каникулы',
  '01-07': 'Рождество Христово',
  '01-08': 'Новогодние каникулы',
  '02-23': 'День защитника Отечества',
  '03-08': 'Международный женский день',
  '05-01': 'Праздник Весны и Труда',
  '05-09': 'День Победы',
  '06-12': 'День России',
  '11-04': 'День народного единства',
};

const toText = (day: number) => new Date(day).toISOString().slice(0, 10);

function daysOfYear(year: number): Holiday[] {
  // Keyed by date, so a day that is set twice appears once, with the kind that was set last.
  const days = new Map<string, HolidayKind>();
  for (const monthAndDay of Object.keys(holidayNames)) {
    const day = Date.parse(`${year}-${monthAndDay}`);
    days.set(toText(day), HolidayKind.HOLIDAY);
    // The January dates form one block from the 1st to the 8th, and no days are moved around it.
    if (monthAndDay.startsWith('01')) continue;
    const shift = (count: number, kind: HolidayKind) => days.set(toText(day + count * MILLISEC_IN_DAY), kind);
    // For example, 23 February 2021 is a Tuesday: Monday the 22nd becomes free and Saturday the
    // 20th is worked.
    switch (new Date(day).getUTCDay()) {
      case 6: // Saturday: the next Monday is free instead.
        shift(2, HolidayKind.HOLIDAY);
        break;
      case 0:
        shift(1, HolidayKind.HOLIDAY);
        break;
      case 2: // Tuesday: Monday is free too, and the Saturday before is worked.
        shift(-1, HolidayKind.HOLIDAY);
        shift(-3, HolidayKind.WORKDAY);
        break;
      case 4:
        shift(1, HolidayKind.HOLIDAY);
        shift(2, HolidayKind.WORKDAY);
        break;
    }
  }
  return [...days].map(([date, kind]) => ({ date, kind })).sort((a, b) => a.date.localeCompare(b.date));
}

/** Holidays and the weekend days that are worked in exchange, both bounds included. */
export function holidaysBetween(from: string, to: string): Holiday[] {
  const [firstYear, lastYear] = [Number(from.slice(0, 4)), Number(to.slice(0, 4))];
  const years = Array.from(
    { length: Math.max(0, lastYear - firstYear + 1) },
    (_, index) => firstYear + index,
  );
  // ISO dates sort as text in the order of time, so comparing strings is enough.
  return years.flatMap(daysOfYear).filter(({ date }) => date >= from && date <= to);
}

/*
 * Queries the holidays between two dates and gives an empty list as long as the query has no data.
 */
import { useQuery } from '@apollo/client/react';
import { type DateRange, type Holiday, HolidaysQuery } from '@quillon/calendar-api';
import { addYears, lightFormat, startOfToday } from 'date-fns';

/**
 * One shared array keeps the result's identity stable between renders while there is no data.
 */
const NONE: readonly Holiday[] = [];

const toDateText = (date: Date): string => lightFormat(date, 'yyyy-MM-dd');

/** The holidays of an interval, or of the year to come. */
export function useHolidays(interval?: Partial<DateRange>): readonly Holiday[] {
  const from = interval?.from ?? startOfToday();
  const to = interval?.to ?? addYears(from, 1);
  const { data } = useQuery(HolidaysQuery, { variables: { from: toDateText(from), to: toDateText(to) } });
  return data?.holidays ?? NONE;
}

import type { DateRange } from '@quillon/calendar-api';
import { addDays, subDays } from 'date-fns';

/** Extends a range by a number of days on each side. The local time stays the same, even if the clocks change. */
export const getNearestInterval = ({ from, to }: DateRange, days: number): DateRange => ({
  from: subDays(from, days),
  to: addDays(to, days),
});

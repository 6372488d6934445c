import type { DateRange } from '@quillon/calendar-api';
import { addDays, subDays } from 'date-fns';

/** The range with so many days more on each side. The clock shows the same time there, whatever was changed between. */
export const getNearestInterval = ({ from, to }: DateRange, days: number): DateRange => ({
  from: subDays(from, days),
  to: addDays(to, days),
});

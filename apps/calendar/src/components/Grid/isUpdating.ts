import type { UpdateInterval } from '@quillon/calendar-api';
import type { GridEvent } from './GridEvent';

/** Whether the event is being saved. A save includes all occurrences, or those that start between two times. */
export function isUpdating(
  { uid, calendar, from }: Pick<GridEvent, 'uid' | 'calendar' | 'from'>,
  updateIntervals: readonly UpdateInterval[],
): boolean {
  const update = updateIntervals.find((entry) => entry.uid === uid && entry.calendarUid === calendar.uid);
  return Boolean(update) && !(update?.from && from < update.from) && !(update?.to && from > update.to);
}

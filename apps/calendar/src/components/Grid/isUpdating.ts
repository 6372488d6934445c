import type { EventView } from './EventView';

/** An event whose save is under way: all of its occurrences, or those that start between two moments. */
export interface UpdateInterval {
  uid: string;
  calendarUid: string;
  from?: Date;
  to?: Date;
}

export function isUpdating(
  { uid, calendar, from }: Pick<EventView, 'uid' | 'calendar' | 'from'>,
  updateIntervals: readonly UpdateInterval[],
): boolean {
  const update = updateIntervals.find((entry) => entry.uid === uid && entry.calendarUid === calendar.uid);
  return Boolean(update) && !(update?.from && from < update.from) && !(update?.to && from > update.to);
}

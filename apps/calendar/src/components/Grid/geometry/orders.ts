import { VIRTUAL_EVENT_UID } from '../../../helpers/events/virtualEventUid';
import type { Interval } from './interval';

export interface Identity {
  uid?: string;
  calendar: { uid: string };
}

/** Earlier starts first; of equal starts, the later end first. */
export const longerFirst = (a: Interval, b: Interval): number =>
  a.from.getTime() - b.from.getTime() || b.to.getTime() - a.to.getTime();

/** Sorts the event that is being created after all others. */
export function byCalendarAndUid(a: Identity, b: Identity): number {
  if (a.uid === VIRTUAL_EVENT_UID) return 1;
  if (b.uid === VIRTUAL_EVENT_UID) return -1;
  return a.calendar.uid.localeCompare(b.calendar.uid) || (a.uid ?? '').localeCompare(b.uid ?? '');
}

export const longerFirstByCalendarAndUid = (a: Interval & Identity, b: Interval & Identity): number =>
  longerFirst(a, b) || byCalendarAndUid(a, b);

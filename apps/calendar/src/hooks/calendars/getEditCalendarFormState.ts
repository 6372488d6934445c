import type { CalendarDetails } from '@quillon/calendar-api';
import { stripTypenames } from '../../utils/deepOmit';
import type { CalendarMember } from './attendeeMutations';

/** A calendar as its edit form holds it. */
export type EditCalendarFormState = Omit<CalendarDetails, 'uid' | 'type' | 'access' | 'attendees'> & {
  attendees: CalendarMember[];
};

/** What the edit form starts from, and what its changes are later compared with. */
export function getEditCalendarFormState({
  uid,
  type,
  access,
  ...calendar
}: CalendarDetails): EditCalendarFormState {
  return stripTypenames(calendar);
}

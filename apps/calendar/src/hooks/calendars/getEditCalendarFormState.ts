import type { CalendarDetails } from '@quillon/calendar-api';
import { stripTypenames } from '../../utils/deepOmit';
import type { CalendarMember } from './attendeeMutations';

/** A calendar as its form holds it. A new one is nobody's default. */
export type CalendarFormState = Omit<
  CalendarDetails,
  'uid' | 'type' | 'access' | 'attendees' | 'isDefault'
> & {
  attendees: CalendarMember[];
  isDefault?: boolean;
};

/** What the edit form starts from, and what its changes are later compared with. */
export function getEditCalendarFormState({
  uid,
  type,
  access,
  ...calendar
}: CalendarDetails): CalendarFormState {
  return stripTypenames(calendar);
}

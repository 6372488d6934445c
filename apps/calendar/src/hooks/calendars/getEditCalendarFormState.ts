import type { CalendarDetails } from '@quillon/calendar-api';
import { stripTypenames } from '../../utils/deepOmit';
import type { CalendarMember } from './attendeeMutations';

/** The state of a calendar form. A new calendar has no `isDefault`. */
export type CalendarFormState = Omit<
  CalendarDetails,
  'uid' | 'type' | 'access' | 'attendees' | 'isDefault'
> & {
  attendees: CalendarMember[];
  isDefault?: boolean;
};

/** Returns the initial state of the edit form, which its changes are later compared with. */
export function getEditCalendarFormState({
  uid,
  type,
  access,
  ...calendar
}: CalendarDetails): CalendarFormState {
  return stripTypenames(calendar);
}

import { Access } from '@quillon/calendar-api';
import type { FormAttendee, FormAttendeeStatus } from './FormAttendee';

const statusesToCall: readonly FormAttendeeStatus[] = ['tentative', 'accepted'];

const isToCall = ({ status }: Pick<FormAttendee, 'status'>): boolean => statusesToCall.includes(status);

/** The e-mails of all who may come, and of the organizer when one is given. Nobody calls themselves. */
export const getAttendeesToCall = (
  attendees: readonly Pick<FormAttendee, 'email' | 'status'>[],
  organizer: { email: string } | null | undefined,
  currentUserEmail: string,
): string[] =>
  [...attendees.filter(isToCall), ...(organizer ? [organizer] : [])]
    .map(({ email }) => email)
    .filter((email) => email !== currentUserEmail);

/** Whether there is anybody to call: for somebody invited there is always the organizer, who is not in the list. */
export const isCallAllEnabled = (
  attendees: readonly Pick<FormAttendee, 'status'>[],
  access: Access,
): boolean => access !== Access.FULL || attendees.some(isToCall);

/** Whether there is anybody to write to; the list leaves out the organizer here, too. */
export const isSendAllEnabled = (attendees: readonly unknown[], access: Access): boolean =>
  access !== Access.FULL || attendees.length > 0;

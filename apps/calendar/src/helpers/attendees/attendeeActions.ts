import { Access } from '@quillon/calendar-api';
import type { FormAttendee, FormAttendeeStatus } from './FormAttendee';
import { isSameEmail } from './isSameEmail';

const statusesToCall: readonly FormAttendeeStatus[] = ['tentative', 'accepted'];

const shouldCall = ({ status }: Pick<FormAttendee, 'status'>): boolean => statusesToCall.includes(status);

/** Returns the e-mails of accepted and tentative attendees and of the given organizer, without the current user. */
export const getAttendeesToCall = (
  attendees: readonly Pick<FormAttendee, 'email' | 'status'>[],
  organizer: { email: string } | null | undefined,
  currentUserEmail: string,
): string[] =>
  [...attendees.filter(shouldCall), ...(organizer ? [organizer] : [])]
    .map(({ email }) => email)
    .filter((email) => !isSameEmail(email, currentUserEmail));

/** Whether there is anyone to call. Invitees can always call the organizer, who isn't in the list. */
export const isCallAllEnabled = (
  attendees: readonly Pick<FormAttendee, 'status'>[],
  access: Access,
): boolean => access !== Access.FULL || attendees.some(shouldCall);

/** Whether there is anyone to write to. Invitees can always write to the organizer, who isn't in the list. */
export const isSendAllEnabled = (attendees: readonly unknown[], access: Access): boolean =>
  access !== Access.FULL || attendees.length > 0;

import type { AttendeeRole, Person } from '@quillon/calendar-api';
import type { AttendeeActionStatus } from '../attendeeStatus';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../avatarUrl';

/** The answer of somebody who was invited, or whether somebody new has time for the event. */
export type FormAttendeeStatus = AttendeeActionStatus | 'free' | 'busy';

/** An attendee as forms and the attendee picker hold one. The e-mail tells attendees apart, letter case included. */
export interface FormAttendee {
  email: string;
  /** Empty for somebody typed in as an e-mail. */
  name: string;
  /** Key in lists. */
  id: string;
  status: FormAttendeeStatus;
  /** The picture's address. */
  avatar: string;
  /** Added since the form opened: nothing of it is saved. */
  isVirtual: boolean;
  isOrganizer: boolean;
  /** Whether free slots are looked for in this attendee's calendar too. */
  isFreeBusyVisible: boolean;
  /** Can be removed even by a user who may not remove others. */
  isEditable?: boolean;
  role?: AttendeeRole;
  /** Position in the event's list, which is loaded page by page. */
  cursor?: string;
}

export const AVATAR_SIZE = 40;

export const makeAttendee = (
  { email, name, id }: Person & { id: string },
  avatarUrl: AttendeeAvatarUrl = new GlimmetAvatarUrl(),
): FormAttendee => ({
  email,
  name,
  id,
  status: 'free',
  avatar: avatarUrl.getUrl(email, AVATAR_SIZE),
  isVirtual: true,
  isOrganizer: false,
  isFreeBusyVisible: true,
});

export const makeNoNameAttendee = (email: string, avatarUrl?: AttendeeAvatarUrl): FormAttendee =>
  makeAttendee({ email, name: '', id: email }, avatarUrl);

export const makeOrganizer = ({ name, email }: { name?: string; email: string }): FormAttendee => ({
  ...makeAttendee({ email, name: name || '', id: email }),
  isOrganizer: true,
});

export const skipOrganizer = (attendees: readonly FormAttendee[]): FormAttendee[] =>
  attendees.filter(({ isOrganizer }) => !isOrganizer);

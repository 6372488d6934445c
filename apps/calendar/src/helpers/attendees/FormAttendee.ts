import type { AttendeeRole, Person } from '@quillon/calendar-api';
import type { AttendeeActionStatus } from '../attendeeStatus';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../avatarUrl';

/**
 * The response to the invitation. For a new attendee, or when the event's time has been changed: whether they are free
 * at that time.
 */
export type FormAttendeeStatus = AttendeeActionStatus | 'free' | 'busy';

/** An attendee in forms and in the attendee picker, identified by the case-sensitive e-mail. */
export interface FormAttendee {
  email: string;
  /** Empty if the user has only typed in an e-mail. */
  name: string;
  /** Key in lists. */
  id: string;
  status: FormAttendeeStatus;
  /** URL of the avatar. */
  avatar: string;
  /** Added since the form opened, and not saved yet. */
  isVirtual: boolean;
  isOrganizer: boolean;
  /** Whether the search for free slots takes this attendee's calendar into account. */
  isFreeBusyVisible: boolean;
  /** Can be removed even by a user who may not remove others. */
  isEditable?: boolean;
  role?: AttendeeRole;
  /** Pagination cursor in the event's list of attendees. */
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

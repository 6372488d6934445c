import { Access, type AttendeeStatus, type Person } from '@quillon/calendar-api';
import { mapToAttendeeActionStatus } from '../attendeeStatus';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../avatarUrl';
import { AVATAR_SIZE, type FormAttendee } from './FormAttendee';

/** Somebody with whom a calendar is shared, or its owner, who has full access. */
interface CalendarMember {
  user: Person;
  access: Access;
  /** Absent while the person is not invited yet. */
  status?: AttendeeStatus | null;
}

/** Converts members to the format of the attendee picker. */
export const mapAttendeeToFormAttendee = (
  members: readonly CalendarMember[],
  avatarUrl: AttendeeAvatarUrl = new GlimmetAvatarUrl(),
): FormAttendee[] =>
  members.map(({ user: { email, name }, access, status }) => ({
    email,
    name: name || email,
    id: `${email}${name || ''}`,
    status: status ? mapToAttendeeActionStatus(status) : 'free',
    avatar: avatarUrl.getUrl(email, AVATAR_SIZE),
    isOrganizer: access === Access.FULL,
    isVirtual: false,
    isEditable: false,
    isFreeBusyVisible: true,
  }));

export const getOwnerEmail = (members: readonly CalendarMember[]): string | undefined =>
  members.find(({ access }) => access === Access.FULL)?.user.email;

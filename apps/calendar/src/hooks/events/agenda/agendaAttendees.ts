import type { Person } from '@quillon/calendar-api';
import { isSameEmail } from '../../../helpers/attendees/isSameEmail';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../../../helpers/avatarUrl';
import type { AgendaAttendeesSummary, AttendeeEdge } from './agendaItems';

/** Number of avatars in the row of an event with more than two attendees. */
const AGENDA_ATTENDEES_LIMIT = 1;
const AGENDA_ATTENDEES_LIMIT_WITH_ORGANIZER = AGENDA_ATTENDEES_LIMIT + 1;
/** Pixels. */
const AVATAR_SIZE = 28;

/** The avatars that are shown for an event's attendees, without the user, and the number of further attendees. */
export function toAgendaAttendees(
  attendees: readonly AttendeeEdge[],
  attendeesCount: number | undefined,
  user: Pick<Person, 'email'>,
  attendeeAvatarUrl: AttendeeAvatarUrl = new GlimmetAvatarUrl(),
): AgendaAttendeesSummary | null {
  if (!attendeesCount) return null;
  const avatars = attendees
    .map(({ node }) => node.user.email)
    .filter((email) => !isSameEmail(email, user.email))
    .map((email) => attendeeAvatarUrl.getUrl(email, AVATAR_SIZE));
  return attendeesCount === AGENDA_ATTENDEES_LIMIT_WITH_ORGANIZER
    ? { more: 0, avatars }
    : {
        more: Math.max(0, attendeesCount - AGENDA_ATTENDEES_LIMIT),
        avatars: avatars.slice(0, AGENDA_ATTENDEES_LIMIT),
      };
}

import type { AttendeeFreeBusy } from '../../helpers/attendees/actions';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';

/** Returns the busy times to take into account, and their attendees. The organizer's are always included. */
export function getVisibleFreeBusy(
  attendees: readonly FormAttendee[],
  freeBusy: readonly AttendeeFreeBusy[],
  organizer: FormAttendee | null,
) {
  const visibleFreeBusyAttendees = attendees.filter(({ isFreeBusyVisible }) => isFreeBusyVisible);
  if (organizer) visibleFreeBusyAttendees.push(organizer);
  const emails = new Set(visibleFreeBusyAttendees.map(({ email }) => email));
  return { visibleFreeBusyAttendees, visibleFreeBusy: freeBusy.filter(({ email }) => emails.has(email)) };
}

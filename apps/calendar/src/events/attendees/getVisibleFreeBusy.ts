import type { AttendeeFreeBusy } from '../../helpers/attendees/actions';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';

/** Those whose busy time counts, and that time. The organizer's always does. */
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

/*
 * Determines whether the open event offers a call to its attendees, and starts that call through
 * the app's call service.
 */
import { getAttendeesToCall, isCallAllEnabled } from '../../helpers/attendees/attendeeActions';
import { skipOrganizer } from '../../helpers/attendees/FormAttendee';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useCommonServices } from '../../services/container';
import { useUser } from '../../user/useUser';
import { useEventAttendees } from './useEventAttendees';

/** Lets the user call all attendees who have accepted an event or may come. */
export function useCallAll(event: FormEvent) {
  const { commonServices } = useCommonServices();
  const { user } = useUser();
  // The organizer is left out only when deciding whether the button is enabled. The call itself
  // chooses from the full list, given the user's own email.
  const attendees = useEventAttendees(event);
  return {
    callAllButtonEnabled: isCallAllEnabled(skipOrganizer(attendees), event.access),
    // Does nothing while the services aren't available. An empty `event.call` is passed on as
    // null.
    onCallAll: () =>
      commonServices?.callService.callTo(getAttendeesToCall(attendees, null, user.email), event.call || null),
  };
}

import { useMemo } from 'react';
import { getAttendeesToCall, isCallAllEnabled } from '../../helpers/attendees/attendeeActions';
import { skipOrganizer } from '../../helpers/attendees/FormAttendee';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useCommonServices } from '../../services/container';
import { useUser } from '../../user/useUser';

/** Lets the user call all attendees who have accepted an event or may come. */
export function useCallAll({ attendeesConnection, organizer, access, call }: FormEvent) {
  const { commonServices } = useCommonServices();
  const { user } = useUser();
  const attendees = useMemo(
    () => mapToFormAttendees(attendeesConnection, organizer.email),
    [attendeesConnection, organizer.email],
  );
  return {
    callAllButtonEnabled: isCallAllEnabled(skipOrganizer(attendees), access),
    onCallAll: () =>
      commonServices?.callService.callTo(getAttendeesToCall(attendees, null, user.email), call || null),
  };
}

import { useMemo } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useEventFormState } from '../state/EventFormStateProvider';

/** Returns the attendees of the open event. If the event only has the first ones, the form may have loaded more. */
export function useEventAttendees({ attendeesConnection, organizer }: FormEvent): FormAttendee[] {
  const { attendees } = useEventFormState().initialFormState;
  return useMemo(
    () =>
      attendeesConnection.pageInfo.hasNextPage
        ? attendees
        : mapToFormAttendees(attendeesConnection, organizer.email),
    [attendeesConnection, organizer.email, attendees],
  );
}

import { useMemo } from 'react';
import { isSendAllEnabled } from '../../helpers/attendees/attendeeActions';
import { skipOrganizer } from '../../helpers/attendees/FormAttendee';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useAppConfiguration } from '../../services/appConfiguration';
import { useUser } from '../../user/useUser';
import { useSendAllCallback } from '../attendees/useSendAllCallback';

/** Lets the user write an e-mail to all attendees of an event. */
export function useSendAll({ attendeesConnection, organizer, access, title }: FormEvent) {
  const { ecosystemHostnames } = useAppConfiguration();
  const { user } = useUser();
  const attendees = useMemo(
    () => mapToFormAttendees(attendeesConnection, organizer.email),
    [attendeesConnection, organizer.email],
  );
  const onSendAll = useSendAllCallback({
    attendees,
    subject: title,
    emailHost: ecosystemHostnames.EMAIL_HOST,
    userEmail: user.email,
  });
  return { sendAllButtonEnabled: isSendAllEnabled(skipOrganizer(attendees), access), onSendAll };
}

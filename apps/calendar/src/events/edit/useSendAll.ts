/*
 * Determines whether the open event offers an email to its attendees, and prepares the callback
 * that starts it with the event's title as the subject.
 */
import { isSendAllEnabled } from '../../helpers/attendees/attendeeActions';
import { skipOrganizer } from '../../helpers/attendees/FormAttendee';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useAppConfiguration } from '../../services/appConfiguration';
import { useUser } from '../../user/useUser';
import { useSendAllCallback } from '../attendees/useSendAllCallback';
import { useEventAttendees } from './useEventAttendees';

/** Lets the user write an e-mail to all attendees of an event. */
export function useSendAll(event: FormEvent) {
  const { ecosystemHostnames } = useAppConfiguration();
  const { user } = useUser();
  // The same list serves both purposes: the callback gets all of it along with the user's own
  // email, while the enabled check leaves out the organizer.
  const attendees = useEventAttendees(event);
  const onSendAll = useSendAllCallback({
    attendees,
    subject: event.title,
    emailHost: ecosystemHostnames.EMAIL_HOST,
    userEmail: user.email,
  });
  return { sendAllButtonEnabled: isSendAllEnabled(skipOrganizer(attendees), event.access), onSendAll };
}

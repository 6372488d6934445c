/*
 * Turns the open event into the form of a new one. The form is disabled first, then the attendees
 * are loaded if the list at hand may be incomplete, and only then is the old form closed and the
 * new one opened. If loading fails, the form is enabled again and stays on the original event.
 */
import { useApolloClient } from '@apollo/client/react';
import { features } from 'feature-registry';
import { Feature } from '../../common/user/features';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import { useVantrel } from '../../hooks/useVantrel';
import { useCommonServices } from '../../services/container';
import { useUser } from '../../user/useUser';
import { fetchAttendees } from '../attendees/fetchAttendees';
import { useEventFormState } from '../state/EventFormStateProvider';
import { AttendeesLoadingStatus } from '../state/enums';
import { useCreateNewEvent } from './useCreateNewEvent';

/** Events with more attendees can't be copied. */
export const MAX_COPIED_ATTENDEES = 1000;

/** `handleCopyEvent` closes the open event and opens the form of a new event with the same content. */
export function useCopyEvent(onClose?: () => void) {
  const client = useApolloClient();
  const logger = useVantrel();
  const avatarUrl = useCommonServices().commonServices?.attendeeAvatarUrl;
  const { email } = useUser().user;
  const { initialFormState, attendeesLoadingStatus, setIsDisabled, setMetrics } = useEventFormState();
  const { openAtScreenCenter } = useCreateNewEvent();

  const loadAttendees = async (): Promise<FormAttendee[]> => {
    const { uid, calendar, organizer } = initialFormState;
    const connection = await fetchAttendees(client, {
      eventUID: uid,
      calendarUID: calendar.uid,
      firstAttendees: MAX_COPIED_ATTENDEES,
    });
    // Without a connection the list is empty, and `handleCopyEvent` then keeps the attendees that
    // the form already has.
    return connection ? mapToFormAttendees(connection, organizer.email, avatarUrl) : [];
  };

  const handleCopyEvent = async (): Promise<void> => {
    logger.send('click-copy-button');
    setIsDisabled(true);
    let { attendees } = initialFormState;
    // With pagination on, the loaded status is enough. Otherwise the length must also reach the
    // total: 50 attendees of 120 cause a new request, even with the status `LOADED`.
    const isListWhole =
      attendeesLoadingStatus === AttendeesLoadingStatus.LOADED &&
      (features.getAsBoolean(Feature.ATTENDEES_PAGINATION) ||
        attendees.length >= initialFormState.attendeesCount);
    try {
      if (!isListWhole) {
        const loaded = await loadAttendees();
        if (loaded.length > 0) attendees = loaded;
      }
    } catch (error) {
      // Don't open a copy without its attendees, because it would look complete.
      logger.log.error('copy_event', String(error));
      setIsDisabled(false);
      return;
    }
    // Must come after the loading, because a failure has to leave the original form open.
    onClose?.();
    setMetrics((metrics) => ({
      ...metrics,
      create: { ...metrics?.create, createContent: 'copy_event_button' },
    }));
    // The user is left out of the attendees. The e-mails are compared by `isSameEmail` rather than
    // by plain equality.
    openAtScreenCenter({
      ...initialFormState,
      attendees: attendees.filter((attendee) => !isSameEmail(attendee.email, email)),
    });
  };
  return { handleCopyEvent };
}

/*
 * Lets the user fill in a new calendar and saves it. The field values live in
 * `useCalendarFormState`, `CalendarForm` edits them and reports whether they are valid, and
 * `useSaveCalendar` decides when to call `create` and then `onSuccess` or `onError`. A calendar
 * that was created without some of its attendees counts as a success: `create` leaves the error in
 * the `membersError` ref, and `onSuccess` shows it and clears it.
 */
import { Access, AccessInput, AttendeeStatus, CalendarType } from '@quillon/calendar-api';
import { useRef, useState } from 'react';
import { Feature } from '../../common/user/features';
import { messageManager } from '../../components/toasts/MessageManager';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import { type CalendarError, CREATE_CALENDAR_ATTENDEES_ERROR } from '../../hooks/calendars/calendarErrors';
import { createCalendarErrorText } from '../../hooks/calendars/calendarErrorTexts';
import { useCalendars } from '../../hooks/calendars/useCalendars';
import { useCreateCalendar } from '../../hooks/calendars/useCreateCalendar';
import { useVantrel } from '../../hooks/useVantrel';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useUser } from '../../user/useUser';
import { CalendarForm } from '../form/CalendarForm';
import { useCalendarFormState } from '../form/useCalendarFormState';
import { useCalendarFormZorvans } from '../form/useCalendarFormZorvans';
import { getNextSortWeight } from '../save/getNextSortWeight';
import { useCloseForm } from '../save/useCloseForm';
import { refetchCalendars, useSaveCalendar } from '../save/useSaveCalendar';
import { CreateCalendarFormFooter } from './CreateCalendarFormFooter';

const ZORVAN_PREFIX = 'create_calendar';

interface CreateCalendarFormProps {
  /** Called when the calendar has been created. */
  onClose?: () => void;
}

/** The form of a new calendar. The user, who will own the calendar, must be loaded before the form mounts. */
export function CreateCalendarForm({ onClose }: CreateCalendarFormProps) {
  const logger = useVantrel();
  const { user } = useUser();
  const { calendars } = useCalendars();
  // Attendees stay hidden as long as the feature has no value.
  const [enableAttendees = false] = useHasFeatures([Feature.CALENDARS_ATTENDEES]).features;
  // The user is listed as the owner from the start. `setFormState` is taken out so that it is not
  // passed to `CalendarForm` with the other setters.
  const { formState, setFormState, ...setters } = useCalendarFormState({
    attendees: [{ user, access: Access.FULL, status: AttendeeStatus.ACCEPTED }],
  });
  // Valid until `CalendarForm` reports the real state, which it does on mount.
  const [{ isValid, isLengthValid }, setValidity] = useState({ isValid: true, isLengthValid: true });
  const zorvans = useCalendarFormZorvans(ZORVAN_PREFIX);
  const close = useCloseForm(onClose);

  const { createCalendar } = useCreateCalendar(refetchCalendars);
  /** Set if the calendar has been created, but not shared with all attendees. */
  const membersError = useRef<CalendarError>(null);

  const showError = (error: CalendarError, retry: () => void) => {
    const { errorText, allowRetry } = createCalendarErrorText.getErrorData(error);
    messageManager.show({ error: errorText, withButton: allowRetry, onClick: retry });
  };

  const { save, isSaving, formRef } = useSaveCalendar({
    formState,
    isValid,
    enableAttendees,
    async create(uid, { title, description, freebusyEnabled, color, reminders, attendees }) {
      // The owner is in the form state only for display. If sent, the owner would be mapped to
      // `WRITE` below, as is any access other than `READ`.
      const members = attendees.filter((member) => member.user.email !== user.email);
      try {
        await createCalendar({
          uid,
          sortWeight: getNextSortWeight(calendars, CalendarType.PERSONAL),
          title,
          description,
          freebusyEnabled,
          color,
          reminders,
          attendees: members.map((member) => ({
            ...member.user,
            access: member.access === Access.READ ? AccessInput.READ : AccessInput.WRITE,
          })),
        });
      } catch (error) {
        // Only this error means that the calendar exists without all its attendees. It must not be
        // thrown on, or the save would count as failed and the form would stay open. Other errors
        // go to `onError`.
        if ((error as Error).message !== CREATE_CALENDAR_ATTENDEES_ERROR) throw error;
        membersError.current = error as CalendarError;
      }
    },
    onSuccess() {
      if (membersError.current) {
        showError(membersError.current, save);
        logger.send(`${ZORVAN_PREFIX}_error_attendees`);
        // Cleared so that a later successful save is not reported as incomplete.
        membersError.current = null;
      } else {
        logger.send(`${ZORVAN_PREFIX}_success`);
      }
      close();
    },
    // The form stays open. `retry` comes from `useSaveCalendar` and first repeats the values that
    // failed, even if the fields have changed since.
    onError(error, retry) {
      showError(error, retry);
      logger.send(`${ZORVAN_PREFIX}_error`);
    },
  });

  // The button gets `isLengthValid`, not `isValid`. With a half-typed attendee it stays enabled,
  // so that the click reaches `save`, which sends nothing and scrolls to the error message.
  return (
    <CalendarForm
      {...setters}
      formRef={formRef}
      formState={formState}
      titleAutoFocus
      onChangeValidState={setValidity}
      enableAttendees={enableAttendees}
      zorvans={zorvans}
      footer={
        <CreateCalendarFormFooter
          onCalendarCreate={save}
          valid={isLengthValid}
          loading={isSaving}
          testId={CALENDAR_FORM_TEST_IDS.SUBMIT_BUTTON}
        />
      }
    />
  );
}

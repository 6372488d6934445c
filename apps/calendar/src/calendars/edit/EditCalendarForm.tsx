/*
 * Edits or deletes an existing calendar. The state built from `calendar` on mount serves both as
 * the first field values and as the saved state that `useSaveCalendar` starts from when it looks
 * for changes. Saving and deleting run separately, but both end in `close` if they succeed and
 * leave the form open if they fail. The calendar's type decides which sections are shown and is
 * part of the counter names.
 */
import { type CalendarDetails, CalendarType } from '@quillon/calendar-api';
import { useState } from 'react';
import { Feature } from '../../common/user/features';
import { messageManager } from '../../components/toasts/MessageManager';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import { ADD_ATTENDEE_EDIT_ERROR_MESSAGE } from '../../hooks/calendars/calendarErrors';
import { editCalendarErrorText } from '../../hooks/calendars/calendarErrorTexts';
import { getEditCalendarFormState } from '../../hooks/calendars/getEditCalendarFormState';
import { useDeleteCalendar } from '../../hooks/calendars/useDeleteCalendar';
import { useVantrel } from '../../hooks/useVantrel';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useUser } from '../../user/useUser';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { CalendarForm } from '../form/CalendarForm';
import { useCalendarFormState } from '../form/useCalendarFormState';
import { useCalendarFormZorvans } from '../form/useCalendarFormZorvans';
import { useCloseForm } from '../save/useCloseForm';
import { refetchCalendars, useSaveCalendar } from '../save/useSaveCalendar';
import { EditCalendarFormFooter } from './EditCalendarFormFooter';
import { getCalDavLink } from './getCalDavLink';

interface EditCalendarFormProps {
  /** The calendar to edit. The fields are only initialized on mount, so another calendar needs another `key`. */
  calendar: CalendarDetails;
  /** Called when the calendar is saved or deleted. */
  onClose?: () => void;
}

export function EditCalendarForm({ calendar, onClose }: EditCalendarFormProps) {
  const { uid, type } = calendar;
  // A personal calendar gives `edit_calendar_personal`, to which the outcome is added, as in
  // `edit_calendar_personal_success`.
  const editPrefix = `edit_calendar_${type.toLowerCase()}`;
  const deletePrefix = `delete_calendar_${type.toLowerCase()}`;
  // A locked calendar is treated as imported: it shows its source link, but neither attendees nor
  // reminders.
  const isImported = type === CalendarType.LOCKED;

  const logger = useVantrel();
  const { user } = useUser();
  const [hasAttendees = false, hasCalDavLink = false] = useHasFeatures([
    Feature.CALENDARS_ATTENDEES,
    Feature.CALDAV_LINK,
  ]).features;
  // Computed once and then kept. If it followed the `calendar` prop, a refetch could change the
  // state to compare with while the user is typing.
  const [initialState] = useState(() => getEditCalendarFormState(calendar));
  const { formState, setFormState, ...setters } = useCalendarFormState(initialState);
  const [{ isValid, isLengthValid }, setValidity] = useState({ isValid: true, isLengthValid: true });
  const zorvans = useCalendarFormZorvans(editPrefix, type);
  const close = useCloseForm(onClose);

  // With `saved` there is no `create` callback: the calendar exists, so only differences are sent,
  // and none at all if nothing has changed.
  const { save, isSaving, formRef } = useSaveCalendar({
    formState,
    isValid,
    enableAttendees: hasAttendees,
    saved: { uid, state: initialState },
    onSuccess() {
      logger.send(`${editPrefix}_success`);
      close();
    },
    // Also called when just an attendee was rejected. The other changes may be stored by then, and
    // the next save does not repeat them.
    onError(error, retry) {
      const { errorText, allowRetry } = editCalendarErrorText.getErrorData(error);
      messageManager.show({ error: errorText, withButton: allowRetry, onClick: retry });
      // An unknown attendee is the user's typing mistake and not a failed request, so it is
      // counted under a name of its own.
      const isMemberUnknown = error.message === ADD_ATTENDEE_EDIT_ERROR_MESSAGE;
      logger.send(`${editPrefix}_${isMemberUnknown ? 'error_attendees' : 'error'}`);
    },
  });

  const { deleteCalendar, loading: isDeleting } = useDeleteCalendar(refetchCalendars);
  const handleDelete = useOneAtATime(async () => {
    // Hides the retry button of a failed save, because the calendar is being deleted.
    messageManager.hide();
    try {
      await deleteCalendar(uid);
    } catch {
      // Returns without closing, so the user can try again or go on editing.
      logger.send(`${deletePrefix}_error`);
      return;
    }
    logger.send(`${deletePrefix}_success`);
    close();
  });

  // The CalDAV link is built for every calendar but shown only for personal ones with the feature.
  // Saving is blocked by `isLengthValid` alone, so that a click with a half-typed attendee can
  // still scroll to the error.
  return (
    <CalendarForm
      {...setters}
      formRef={formRef}
      formState={formState}
      onChangeValidState={setValidity}
      enableAttendees={hasAttendees && !isImported}
      enableReminders={!isImported}
      enableImportLink={isImported}
      enableCalDavLink={hasCalDavLink && type === CalendarType.PERSONAL}
      calDavLink={getCalDavLink(user.email, uid)}
      zorvans={zorvans}
      footer={
        <EditCalendarFormFooter
          onCalendarUpdate={save}
          onCalendarDelete={handleDelete}
          updateLoading={isSaving}
          deleteLoading={isDeleting}
          valid={isLengthValid}
          allowDelete={!calendar.isDefault}
          updateTestId={CALENDAR_FORM_TEST_IDS.SUBMIT_BUTTON}
          deleteTestId={CALENDAR_FORM_TEST_IDS.DELETE_BUTTON}
        />
      }
    />
  );
}

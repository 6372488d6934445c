/*
 * Lets the user set up and create a calendar that is synchronised from a link. The field values
 * live in useCalendarFormState, CalendarForm edits them, and the footer's import button starts the
 * save from useSaveCalendar. That hook calls the create function here with a uid and the values to
 * send, then reports the outcome through onSuccess or onError.
 */
import { CalendarType, CreateSyncedCalendarMutation } from '@quillon/calendar-api';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import { useCalendarMutation } from '../../hooks/calendars/useCalendarMutation';
import { useCalendars } from '../../hooks/calendars/useCalendars';
import { useVantrel } from '../../hooks/useVantrel';
import { isTouch } from '../../utils/source';
import { CalendarForm } from '../form/CalendarForm';
import { useCalendarFormState } from '../form/useCalendarFormState';
import { useCalendarFormZorvans } from '../form/useCalendarFormZorvans';
import { getNextSortWeight } from '../save/getNextSortWeight';
import { useCloseForm } from '../save/useCloseForm';
import { refetchCalendars, useSaveCalendar } from '../save/useSaveCalendar';
import { ImportCalendarFooter } from './ImportCalendarFooter';

interface ImportCalendarFormProps {
  /** The link from which the server regularly updates the calendar. */
  url: string;
  /** Called when the calendar has been created, or when the user cancels. */
  onClose: () => void;
  /**
   * Not called in the touch client.
   */
  onSuccessImport?: () => void;
}

export function ImportCalendarForm({ url, onClose, onSuccessImport }: ImportCalendarFormProps) {
  const logger = useVantrel();
  const { calendars } = useCalendars();
  // The general setFormState is split off, so that only the setters of single fields are spread
  // into CalendarForm.
  const { formState, setFormState, ...setters } = useCalendarFormState({ sync: { URL: url } });
  const zorvans = useCalendarFormZorvans('import_calendar');
  // Used after a successful save, when the user may already have left. The cancel button calls
  // onClose directly.
  const close = useCloseForm(onClose);
  const { mutate } = useCalendarMutation(refetchCalendars);

  // No saved calendar is passed, so the first attempt creates one. If an attempt fails but the
  // calendar is then found on the server, the next attempt updates it instead of creating a second
  // one.
  const { save, isSaving } = useSaveCalendar({
    formState,
    isValid: true,
    // The weight places the calendar after the existing LOCKED ones: with weights 2 and 5 it gets
    // 6, and with none it gets 1.
    create: (uid, { title, description, color, reminders, freebusyEnabled }) =>
      mutate({
        mutation: CreateSyncedCalendarMutation,
        variables: {
          sync: { URL: url },
          input: {
            uid,
            title,
            description,
            color,
            reminders,
            freebusyEnabled,
            sortWeight: getNextSortWeight(calendars, CalendarType.LOCKED),
          },
        },
      }),
    // The success callback runs even if close did nothing because the form was already gone.
    onSuccess() {
      logger.send(['calendar', 'import', 'success']);
      close();
      if (!isTouch()) onSuccessImport?.();
    },
    // Throwing here rejects the promise of the save, whose finally block still ends the loading
    // state. Pressing the import button again then starts a new attempt.
    onError(error) {
      // The page's handler of unhandled rejections reports the error. The form stays unchanged.
      throw error;
    },
  });

  return (
    <CalendarForm
      {...setters}
      formState={formState}
      titleAutoFocus
      enableReminders={false}
      enableImportLink
      zorvans={zorvans}
      footer={
        <ImportCalendarFooter
          importButtonText="Импортировать календарь"
          importLoading={isSaving}
          onImport={save}
          onCancel={onClose}
          importTestId={CALENDAR_FORM_TEST_IDS.SUBMIT_BUTTON}
        />
      }
    />
  );
}

/*
 * Shows an existing event, either as a holiday or as the shared `EventForm` in edit mode with its
 * own footer, and runs the saves started from it. The form values live in the state from
 * `useEventFormState`; this component itself tracks only whether a save is running. A submit goes
 * through `saveForm` and a response to the invitation through `saveFormOnReact`. Both end in
 * `markAsSaved`, which makes the saved values the new baseline for detecting changes.
 */
import {
  Access,
  type AttendeeStatus,
  CalendarType,
  type InviteMessageAttach,
  type InviteMessageInfo,
} from '@quillon/calendar-api';
import { Suspense, useEffect, useRef, useState } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import { hasFormChanged } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { isMailEvent } from '../../helpers/events/isMailEvent';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { usePopup } from '../../hooks/popup/usePopup';
import { useVantrel } from '../../hooks/useVantrel';
import { CallsApiType, useAppConfiguration } from '../../services/appConfiguration';
import { useLatest } from '../../utils/useLatest';
import { EventForm } from '../form/EventForm';
import { useSaveEditEventForm } from '../save/useSaveEditEventForm';
import { useSaveEditEventFormOnReact } from '../save/useSaveEditEventFormOnReact';
import { useEventFormState } from '../state/EventFormStateProvider';
import { FooterContainer } from './FooterContainer';

/** Loaded lazily, because only holidays need the HTML sanitiser. */
const HolidayForm = lazyComponent(async () => ({ default: (await import('./HolidayForm')).HolidayForm }));

interface EditEventFormProps {
  event: FormEvent;
  onClose?: () => void;
  onDelete?: () => void;
  onMarkSpam?: () => void;
  /** Called with the user's new response to the invitation. The form stays open. */
  onReactEvent?: (status: AttendeeStatus) => void;
  onUpdateSuccess?: () => void;
  /**
   * Called once the form is enabled again. `retry` comes from the save hook and is passed on
   * unchanged.
   */
  onUpdateError?: (error: Error, retry: () => void) => void;
  /** Called when the user opens the e-mail that the event was created from. If absent, the e-mail isn't shown. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach) => void;
  isExistCross?: boolean;
  /** Whether the attendee field shows a link for writing an e-mail to all attendees. */
  isExistSendAll?: boolean;
  isExistFreeBusyButton?: boolean;
  isStaticRender?: boolean;
  className?: string;
  holidayClassName?: string;
}

/** The form of an existing event. The user can only edit what their access allows. */
export function EditEventForm(props: EditEventFormProps) {
  const { event, onClose, onUpdateSuccess, onUpdateError } = props;
  const form = useEventFormState();
  const { initialFormState, isDisabled, setIsDisabled } = form;
  // A save finishes later than the render that started it, so `form` in its callbacks may be out
  // of date. `markAsSaved` reads the current values through this instead.
  const latest = useLatest(form);
  const { callsApiType } = useAppConfiguration();
  const { hidePopup } = usePopup();
  const logger = useVantrel();
  const formRef = useRef<HTMLDivElement>(null);
  // Kept apart from the shared `isDisabled`, which is also set while a response is being saved.
  // Either flag disables the footer, but only this one is passed to `EventForm` as `isSaving`.
  const [isSaving, setIsSaving] = useState(false);

  const enable = () => {
    setIsSaving(false);
    setIsDisabled(false);
  };
  // Compares with `saved` directly, because the baseline set just before isn't visible in `form`
  // until the next render. If the user changes a field while the request is running, the form
  // therefore still counts as changed afterwards, and the new edit can be saved too.
  const markAsSaved = (saved: EventFormState) => {
    form.setInitialFormState(saved);
    form.setIsChanged(hasFormChanged(latest.current.currentFormState, saved));
  };

  // Full access to the event counts as being its organizer here, even if `event.isOrganizer` is
  // false.
  const saveForm = useSaveEditEventForm({
    isOrganizer: event.isOrganizer || event.access === Access.FULL,
    onStart: () => setIsSaving(true),
    onSuccess: (saved) => {
      enable();
      markAsSaved(saved);
      onUpdateSuccess?.();
    },
    onError: (error, retry) => {
      enable();
      onUpdateError?.(error, retry);
    },
    // Leaves `isSaving` alone, since only `onStart` turns it on.
    onCancel: () => setIsDisabled(false),
  });
  const saveFormOnReact = useSaveEditEventFormOnReact({ onSuccess: markAsSaved });
  const updateEventOnReact = async () => {
    // Prevent a parallel save, which wouldn't take this one into account.
    setIsDisabled(true);
    // There is no `catch`, so a failed save unlocks the form and the error still reaches the
    // caller.
    try {
      await saveFormOnReact();
    } finally {
      setIsDisabled(false);
    }
  };

  // The empty dependency list ties this to mounting, so edits and saves that render the form again
  // don't send it again.
  useEffect(() => {
    logger.send('edit_render');
  }, []);
  const { eventSource } = initialFormState;
  // Runs again only if the source itself changes, so a save that replaces `initialFormState` but
  // keeps the source isn't reported as another opening.
  useEffect(() => {
    if (eventSource && isMailEvent(eventSource)) logger.send(`open_event_${eventSource.toLowerCase()}`);
  }, [eventSource]);
  // Close a popup about this event when the user leaves the page.
  useEffect(() => hidePopup, [hidePopup]);

  // This return has to stay below the hooks. React needs the same hooks in the same order on each
  // render, and an earlier return would skip some of them if the calendar type changed.
  if (event.calendar.type === CalendarType.HOLIDAYS) {
    return (
      <Suspense>
        <HolidayForm
          className={props.holidayClassName}
          formValues={{ ...initialFormState, calendar: event.calendar.uid }}
          onClose={onClose}
        />
      </Suspense>
    );
  }
  // Hides calling and writing to all attendees in the footer for events that came from an e-mail.
  // The footer's `isExistSendAll` depends on this alone, while the prop of the same name goes to
  // the form.
  const isFromMail = isMailEvent(event.source);
  // An event without `access` is treated as read-only. The response to preselect is withheld from
  // the footer until the reminders have loaded.
  return (
    <EventForm
      mode="edit"
      testId="form-small-edit"
      submitOnEnter
      className={props.className}
      access={event.access ?? Access.READ}
      status={event.status}
      eventUri={event.uri}
      formRef={formRef}
      isSaving={isSaving}
      isExistCross={props.isExistCross}
      isExistSendAll={props.isExistSendAll}
      isStaticRender={props.isStaticRender}
      onOpenMessage={props.onOpenMessage}
      onOpenAttach={props.onOpenAttach}
      onClose={onClose}
      onSubmit={saveForm}
      renderFooter={({ handleSubmit }) => (
        <FooterContainer
          // A save may have moved the event to another calendar.
          event={{ ...event, calendar: initialFormState.calendar }}
          isDisabled={isDisabled || isSaving || form.isIncomplete}
          isChanged={form.isChanged}
          onSubmit={handleSubmit}
          updateEventOnReact={updateEventOnReact}
          onReactEvent={props.onReactEvent}
          reactToAutoSelect={form.remindersLoaded ? form.reactStatusToAutoSelect : undefined}
          setReactToAutoSelect={form.setReactStatusToAutoSelect}
          onDelete={props.onDelete}
          onMarkSpam={props.onMarkSpam}
          onClose={onClose}
          containerRef={formRef}
          moreParamsMenuPlacement={form.moreParamsMenuPlacement}
          isExistCallAll={callsApiType === CallsApiType.QuillonCalls && !isFromMail}
          isExistSendAll={!isFromMail}
          isExistFreeBusyButton={props.isExistFreeBusyButton}
        />
      )}
    />
  );
}

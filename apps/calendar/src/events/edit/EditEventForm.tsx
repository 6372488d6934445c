import {
  Access,
  type AttendeeStatus,
  CalendarType,
  type InviteMessageAttach,
  type InviteMessageInfo,
} from '@quillon/calendar-api';
import { Suspense, useEffect, useRef, useState } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import { isFormStateEqual } from '../../helpers/eventForm/compareForms';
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

/** Brings the sanitiser along, which no other event needs. */
const HolidayForm = lazyComponent(async () => ({ default: (await import('./HolidayForm')).HolidayForm }));

interface EditEventFormProps {
  event: FormEvent;
  onClose?: () => void;
  onDelete?: () => void;
  onMarkSpam?: () => void;
  /** Gets the new answer to the invitation. The form stays open. */
  onReactEvent?: (status: AttendeeStatus) => void;
  onUpdateSuccess?: () => void;
  onUpdateError?: (error: Error, retry: () => void) => void;
  /** Without them the letter that the event was made from doesn't show. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach) => void;
  isExistCross?: boolean;
  /** Whether the attendees' row offers a letter to all. */
  isExistSendAll?: boolean;
  isExistFreeBusyButton?: boolean;
  isStaticRender?: boolean;
  className?: string;
  holidayClassName?: string;
}

/** An existing event, as far as the user may change it. */
export function EditEventForm(props: EditEventFormProps) {
  const { event, onClose, onUpdateSuccess, onUpdateError } = props;
  const form = useEventFormState();
  const { initialFormState, isDisabled, setIsDisabled } = form;
  const latest = useLatest(form);
  const { callsApiType } = useAppConfiguration();
  const { hidePopup } = usePopup();
  const logger = useVantrel();
  const formRef = useRef<HTMLDivElement>(null);
  const [isSaving, setIsSaving] = useState(false);

  const enable = () => {
    setIsSaving(false);
    setIsDisabled(false);
  };
  const keepAsSaved = (saved: EventFormState) => {
    form.setInitialFormState(saved);
    form.setIsChanged(isFormStateEqual(latest.current.currentFormState, saved));
  };

  const saveForm = useSaveEditEventForm({
    isOrganizer: event.isOrganizer || event.access === Access.FULL,
    onStart: () => setIsSaving(true),
    onSuccess: (saved) => {
      enable();
      keepAsSaved(saved);
      onUpdateSuccess?.();
    },
    onError: (error, retry) => {
      enable();
      onUpdateError?.(error, retry);
    },
    onCancel: () => setIsDisabled(false),
  });
  const saveFormOnReact = useSaveEditEventFormOnReact({ onSuccess: keepAsSaved });
  const updateEventOnReact = async () => {
    // Two saves at once would not know of each other.
    setIsDisabled(true);
    try {
      await saveFormOnReact();
    } finally {
      setIsDisabled(false);
    }
  };

  useEffect(() => {
    logger.send('edit_render');
  }, []);
  const { eventSource } = initialFormState;
  useEffect(() => {
    if (eventSource && isMailEvent(eventSource)) logger.send(`open_event_${eventSource.toLowerCase()}`);
  }, [eventSource]);
  // A question about this event must not stay over the next page.
  useEffect(() => hidePopup, [hidePopup]);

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
  const isFromMail = isMailEvent(event.source);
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

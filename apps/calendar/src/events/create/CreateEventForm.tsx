/*
 * Connects the general event form with the creation of an event. Submitting calls `createEvent`,
 * whose callbacks update the saving state here and pass the outcome to the parent. The button
 * depends on the shared form state, which other parts of the form change too, whereas `isSaving`
 * belongs to this component.
 */
import { Access } from '@quillon/calendar-api';
import { useEffect, useRef, useState } from 'react';
import { FreeBusyButton } from '../../components/formFields/FreeBusyButton';
import { SubmitButton } from '../../components/formFields/SubmitButton';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { useFreeBusyScheduler } from '../attendees/useFreeBusyScheduler';
import { EventForm } from '../form/EventForm';
import styles from '../form/EventForm.module.css';
import { Footer } from '../form/Footer';
import type { HideableField } from '../form/hideableFields';
import { useEventFormState } from '../state/EventFormStateProvider';
import { findErrors } from './findErrors';
import { useCreateEvent } from './useCreateEvent';

interface CreateEventFormProps {
  onClose?: () => void;
  isExistCross?: boolean;
  isExistSendAll?: boolean;
  /**
   * Shown unless this is false, unlike the two flags above, which are passed on as undefined when
   * omitted.
   */
  isExistFreeBusyButton?: boolean;
  /** Fields to hide, unless they are prefilled. */
  hiddenFields?: readonly HideableField[];
  onCreateSuccess: () => void;
  /**
   * `retry` saves the form as it is when called, so it includes what the user has changed since
   * the error.
   */
  onCreateError: (error: Error, retry: () => void) => void;
}

/** The form of a new event, with the button that saves it. */
export function CreateEventForm({
  onClose,
  isExistCross,
  isExistSendAll,
  isExistFreeBusyButton = true,
  hiddenFields,
  onCreateSuccess,
  onCreateError,
}: CreateEventFormProps) {
  const { currentFormState, isDisabled, isIncomplete, setErrors, setIsDisabled } = useEventFormState();
  const { isVisible, toggleVisible } = useFreeBusyScheduler();
  const formRef = useRef<HTMLDivElement>(null);
  // Separate from `isDisabled`, because the two end at different times: after a success the saving
  // is over, but the button has to stay disabled.
  const [isSaving, setIsSaving] = useState(false);
  const createEvent = useCreateEvent({
    onStart: () => setIsSaving(true),
    onSuccess: () => {
      // Keep the button disabled, because a second tap while the page closes would create a second event.
      setIsSaving(false);
      onCreateSuccess();
    },
    onError: (error, retry) => {
      // Both are released here, unlike after a success, so that the user can correct the form and
      // submit it again. The parent also gets `retry` and can offer to repeat the attempt.
      setIsSaving(false);
      setIsDisabled(false);
      onCreateError(error, retry);
    },
  });

  // Validate the initial values, because a link or a copied event may have prefilled the form.
  useEffect(() => setErrors(findErrors(currentFormState)), []);

  return (
    <EventForm
      mode="create"
      access={Access.FULL}
      testId="form-small-create"
      formRef={formRef}
      submitOnEnter
      isSaving={isSaving}
      isExistCross={isExistCross}
      isExistSendAll={isExistSendAll}
      hiddenFields={hiddenFields}
      onClose={onClose}
      onSubmit={createEvent}
      renderFooter={({ handleSubmit }) => (
        <Footer>
          <SubmitButton
            fluid
            className={styles.submit}
            testId={FORM_TEST_IDS.SAVE}
            disabled={isDisabled || isIncomplete}
            onClick={handleSubmit}
          />
          {isExistFreeBusyButton && (
            <FreeBusyButton
              testId={FORM_TEST_IDS.FREE_BUSY_SCHEDULER}
              isFreeBusyVisible={isVisible}
              onClick={toggleVisible}
            />
          )}
        </Footer>
      )}
    />
  );
}

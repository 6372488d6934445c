import type { Access, AttendeeStatus, InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import clsx from 'clsx';
import { type ReactNode, type RefObject, useEffect, useLayoutEffect } from 'react';
import { isFormStateEqual } from '../../helpers/eventForm/compareForms';
import type { FormType } from '../../helpers/eventForm/formActions';
import { testIdProp } from '../../utils/testIds';
import { useEventFormState } from '../state/EventFormStateProvider';
import styles from './EventForm.module.css';
import { FormBody } from './FormBody';
import { FormCross } from './FormCross';
import { FormTitle } from './FormTitle';
import type { HideableField } from './hideableFields';

export interface EventFormProps {
  mode: FormType;
  /** What the user may do with the event. */
  access: Access;
  /** The user's own answer to the invitation. */
  status?: AttendeeStatus;
  /** Called with a form that can be saved. */
  onSubmit: () => void;
  onClose?: () => void;
  isExistCross?: boolean;
  /** Whether a letter to all attendees can be begun. */
  isExistSendAll?: boolean;
  /** Enter in the title saves the form. */
  submitOnEnter?: boolean;
  renderFooter: (form: { handleSubmit: () => void }) => ReactNode;
  formRef: RefObject<HTMLDivElement | null>;
  /** A save is under way: what somebody typed now would be lost. */
  isSaving?: boolean;
  hiddenFields?: readonly HideableField[];
  /** The address under which the form knows a saved event. */
  eventUri?: string;
  isStaticRender?: boolean;
  /** Without them the letter that the event was made from doesn't show. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach, type: string) => void;
  testId?: string;
  className?: string;
}

/** The one form in which events are created, read and changed. */
export function EventForm({
  onSubmit,
  onClose,
  isExistCross = true,
  renderFooter,
  isSaving = false,
  testId,
  className,
  ...bodyProps
}: EventFormProps) {
  const { mode, access, submitOnEnter, formRef } = bodyProps;
  const form = useEventFormState();
  const { initialFormState, currentFormState, isValid, isIncomplete } = form;
  const { setIsShowErrors, setIsDisabled, setIsChanged } = form;

  const handleSubmit = () => {
    if (isIncomplete) return;
    setIsDisabled(true);
    if (isValid) onSubmit();
    else setIsShowErrors(true);
  };

  useEffect(() => {
    if (!isValid) return;
    setIsShowErrors(false);
    setIsDisabled(false);
  }, [isValid]);

  useEffect(() => {
    if (isFormStateEqual(currentFormState, initialFormState)) setIsChanged(true);
  }, [currentFormState]);

  // Older web views don't know `inert`, and leave the focus where it is.
  useLayoutEffect(() => {
    const focused = document.activeElement;
    if (isSaving && focused instanceof HTMLElement && formRef.current?.contains(focused)) focused.blur();
  }, [isSaving]);

  return (
    <div ref={formRef} className={clsx(styles.form, className)} {...testIdProp(testId)}>
      {isExistCross && onClose && <FormCross onClose={onClose} />}
      <div className={clsx(styles.fields, isSaving && styles.saving)} inert={isSaving}>
        <FormTitle mode={mode} access={access} onEnter={submitOnEnter ? handleSubmit : undefined} />
        <FormBody {...bodyProps} />
      </div>
      {renderFooter({ handleSubmit })}
    </div>
  );
}

/*
 * Puts together the cross, the title, the rows and the caller's footer, and decides what a submit
 * does. Values and flags live in the shared form state, where the effects here keep the flags up
 * to date. The footer and Enter in the title use the same `handleSubmit`.
 */
import clsx from 'clsx';
import { useEffect, useLayoutEffect } from 'react';
import { hasFormChanged } from '../../helpers/eventForm/compareForms';
import { testIdProp } from '../../utils/testIds';
import { useEventFormState } from '../state/EventFormStateProvider';
import styles from './EventForm.module.css';
import type { EventFormProps } from './EventFormProps';
import { FormBody } from './FormBody';
import { FormCross } from './FormCross';
import { FormTitle } from './FormTitle';

/** The form in which events are created, read and changed. Only holidays have their own. */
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

  // Does nothing while the form is incomplete. Otherwise the form is disabled first, then either
  // submitted or, if invalid, scrolled to its first alert.
  const handleSubmit = () => {
    if (isIncomplete) return;
    setIsDisabled(true);
    if (isValid) return onSubmit();
    setIsShowErrors(true);
    formRef.current?.querySelector('[role=alert]')?.scrollIntoView({ block: 'center' });
  };

  // Undoes the flags of a failed submit as soon as the values are valid again.
  useEffect(() => {
    if (!isValid) return;
    setIsShowErrors(false);
    setIsDisabled(false);
  }, [isValid]);

  useEffect(() => {
    // Only ever sets the flag, so restoring the old value by hand doesn't clear it here.
    if (hasFormChanged(currentFormState, initialFormState)) setIsChanged(true);
  }, [currentFormState]);

  // Older web views don't support `inert`, so remove the focus explicitly.
  useLayoutEffect(() => {
    const focused = document.activeElement;
    // Focus outside the form is left alone. The footer is inside `formRef`, so a focused button
    // there loses focus too.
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

/*
 * Derives both the message below an input and the validity reported to the parent from one call of
 * `validate`, made while rendering. The result isn't kept in state, so the message can't lag
 * behind the value.
 */
import clsx from 'clsx';
import type { ComponentType } from 'react';
import { testIdProp } from '../../utils/testIds';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import styles from './ValidatedInput.module.css';

export interface ValidationResult {
  isValid: boolean;
  messageType?: 'warning' | 'error';
  messageText?: string;
}

interface ValidationProps {
  value?: string;
  isEditable?: boolean;
  validate: (value: string) => ValidationResult;
  /** Called whenever the value changes, but not for the initial value. */
  onValidStateChange?: (isValid: boolean) => void;
  validationMessageClassName?: string;
  errorMessageTestId?: string;
  warningMessageTestId?: string;
}

type ValidatedInputProps<Props> = Omit<Props, keyof ValidationProps> &
  ValidationProps & { Component: ComponentType<Props> };

/** An input with an error or warning message below it. */
export function ValidatedInput<Props extends { value?: string; isEditable?: boolean }>({
  Component,
  value = '',
  isEditable = true,
  validate,
  onValidStateChange,
  validationMessageClassName,
  errorMessageTestId,
  warningMessageTestId,
  ...inputProps
}: ValidatedInputProps<Props>) {
  // A read-only field isn't validated: `isValid` stays undefined, so no message appears and the
  // effect below reports nothing.
  const { isValid, messageType, messageText } = isEditable ? validate(value) : { isValid: undefined };
  // Depends on the value and not on `isValid`, so the parent also gets a report when an edit
  // leaves the validity as it was. A new `validate` function alone causes no report.
  useUpdateEffect(() => {
    if (isValid !== undefined) onValidStateChange?.(isValid);
  }, [value, isEditable]);

  const isWarning = messageType === 'warning';
  return (
    <>
      <Component {...(inputProps as unknown as Props)} value={value} isEditable={isEditable} />
      {messageText && (
        <div
          role={isWarning ? 'status' : 'alert'}
          className={clsx(
            isWarning ? styles.warning : styles.error,
            'orvelui--font_caption1',
            validationMessageClassName,
          )}
          {...testIdProp(isWarning ? warningMessageTestId : errorMessageTestId)}
        >
          {messageText}
        </div>
      )}
    </>
  );
}

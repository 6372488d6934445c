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
  /** Called when the validity changes, not with the first one. */
  onValidStateChange?: (isValid: boolean) => void;
  validationMessageClassName?: string;
  errorMessageTestId?: string;
  warningMessageTestId?: string;
}

type ValidatedInputProps<Props> = Omit<Props, keyof ValidationProps> &
  ValidationProps & { Component: ComponentType<Props> };

/** An input with one line below it that says what is wrong, or soon will be. */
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
  const { isValid, messageType, messageText } = isEditable ? validate(value) : { isValid: undefined };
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

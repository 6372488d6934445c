import type { ComponentProps } from 'react';
import { MultilineInput } from '../../components/formFields/MultilineInput';
import { ValidatedInput } from '../../components/formFields/ValidatedInput';
import { validateTextMaxSizeInBytes } from '../../utils/validateText';

interface TitleProps extends ComponentProps<typeof MultilineInput> {
  /** The text must be shorter than this. In UTF-8 bytes. */
  maxByteLength?: number;
  validationMessageClassName?: string;
  onValidStateChange?: (isValid: boolean) => void;
}

/** The large text field at the top of a form. Enter removes the focus from it. */
export function Title({ maxByteLength, testId, ...props }: TitleProps) {
  const validate = (text: string) =>
    maxByteLength === undefined || validateTextMaxSizeInBytes(text, maxByteLength)
      ? { isValid: true }
      : ({ isValid: false, messageType: 'error', messageText: 'Превышено количество символов' } as const);
  return (
    <ValidatedInput
      Component={MultilineInput}
      type="large"
      className="orvelui--font_title3"
      isScrollable
      blurOnEnter
      autoFocus
      spellCheck={false}
      validate={validate}
      testId={testId}
      errorMessageTestId={[testId, 'validation-message', 'error'].filter(Boolean).join('-')}
      {...props}
    />
  );
}

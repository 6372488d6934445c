import type { ComponentProps } from 'react';
import { MultilineInput } from '../../components/formFields/MultilineInput';
import { ValidatedInput } from '../../components/formFields/ValidatedInput';
import { validateTextMaxSizeInBytes } from '../../utils/validateText';

interface TitleProps extends ComponentProps<typeof MultilineInput> {
  /** In bytes of UTF-8, which it has to stay below. */
  maxByteLength?: number;
  validationMessageClassName?: string;
  onValidStateChange?: (isValid: boolean) => void;
}

/** The large text at the head of a form. Enter leaves it. */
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

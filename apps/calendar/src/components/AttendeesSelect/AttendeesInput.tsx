import { type ComponentProps, type RefObject, useLayoutEffect } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './AttendeesInput.module.css';

interface AttendeesInputProps extends Omit<ComponentProps<'input'>, 'onChange' | 'autoFocus'> {
  forwardRef: RefObject<HTMLInputElement | null>;
  onChange: (text: string) => void;
  /** Takes the focus whenever it turns on. */
  autoFocus: boolean;
  testId?: string;
}

/** Takes names and e-mails. */
export function AttendeesInput({ forwardRef, onChange, autoFocus, testId, ...attrs }: AttendeesInputProps) {
  useLayoutEffect(() => {
    if (autoFocus) forwardRef.current?.focus();
  }, [autoFocus]);

  return (
    <input
      autoComplete="off"
      autoCapitalize="off"
      spellCheck={false}
      {...attrs}
      ref={forwardRef}
      type="text"
      inputMode="email"
      // Belongs to no form: Enter adds a person and saves nothing.
      form=""
      className={styles.input}
      onChange={(event) => onChange(event.target.value)}
      {...testIdProp(testId)}
    />
  );
}

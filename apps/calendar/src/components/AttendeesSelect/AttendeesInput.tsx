import { type ComponentProps, type RefObject, useLayoutEffect } from 'react';
import { testIdProp } from '../../utils/testIds';
import { useResizeHeight } from '../../utils/useResize';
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

  // The phone's keyboard takes room, and so does each chosen person.
  useResizeHeight();
  useLayoutEffect(() => {
    // Before the list of suggestions finds its place below, and not over the form's buttons.
    if (autoFocus) forwardRef.current?.scrollIntoView({ block: 'nearest' });
  });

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

import { type ComponentProps, type RefObject, useLayoutEffect } from 'react';
import { testIdProp } from '../../utils/testIds';
import { useResizeHeight } from '../../utils/useResize';
import styles from './AttendeesInput.module.css';

interface AttendeesInputProps extends Omit<ComponentProps<'input'>, 'onChange' | 'autoFocus'> {
  forwardRef: RefObject<HTMLInputElement | null>;
  onChange: (text: string) => void;
  /** Focuses the input whenever it changes to true. */
  autoFocus: boolean;
  testId?: string;
}

/** The text input for names and e-mail addresses. */
export function AttendeesInput({ forwardRef, onChange, autoFocus, testId, ...attrs }: AttendeesInputProps) {
  useLayoutEffect(() => {
    if (autoFocus) forwardRef.current?.focus();
  }, [autoFocus]);

  // Re-renders when the phone's keyboard opens. Like an added attendee, the keyboard can push the input out of view.
  useResizeHeight();
  useLayoutEffect(() => {
    // Runs before the suggestions are positioned, so that they open below the input and not over the form's buttons.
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
      // Detaches the input from its form, so that Enter adds an attendee without submitting.
      form=""
      className={styles.input}
      onChange={(event) => onChange(event.target.value)}
      {...testIdProp(testId)}
    />
  );
}

import { type ComponentProps, useState } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './NativeDate.module.css';

interface NativeDateTimeInputProps
  extends Pick<
    ComponentProps<'input'>,
    'onChange' | 'onClick' | 'disabled' | 'min' | 'autoFocus' | 'aria-label'
  > {
  type: 'date' | 'time';
  value: string;
  text: string;
  testId: string;
}

/** A date or time as text. A tap on it opens the device's native picker. */
export function NativeDateTimeInput({
  value,
  text,
  testId,
  onChange,
  onClick,
  ...inputProps
}: NativeDateTimeInputProps) {
  // Keep the picked value while the picker is open, even if the event gets another one. Otherwise the wheels jump back.
  const [picked, setPicked] = useState<string>();
  const clearPicked = () => setPicked(undefined);
  return (
    <div className={styles.input} {...testIdProp(`${testId}-native-date-time-input`)}>
      <input
        {...inputProps}
        value={picked ?? value}
        onChange={(event) => {
          setPicked(event.target.value);
          onChange?.(event);
        }}
        onClick={(event) => {
          clearPicked();
          onClick?.(event);
        }}
        onBlur={clearPicked}
      />
      <span className={styles.text}>{text}</span>
    </div>
  );
}

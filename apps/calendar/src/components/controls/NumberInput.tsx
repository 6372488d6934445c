/*
 * Keeps the shown number in local state and offers each edit to the parent already clamped.
 * `initialValue` seeds that state and replaces it whenever the prop changes, so a parent may
 * either feed reported values back or leave the prop alone.
 */
import clsx from 'clsx';
import { type ChangeEvent, type MouseEventHandler, useState } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './NumberInput.module.css';

interface NumberInputProps {
  'aria-label': string;
  /** Null for an empty field. */
  initialValue?: number | null;
  min?: number;
  max?: number;
  onChange?: (value: number | null) => void;
  onClick?: MouseEventHandler<HTMLInputElement>;
  className?: string;
  testId?: string;
  invalid?: boolean;
}

/** In px. Makes a field with one digit square. */
const PADDING = 23;
/**
 * The width is 23 + 9 = 32 px for an empty field or one digit, and 23 + 27 = 50 px for three.
 */
const DIGIT_WIDTH = 9;

/** A field for a whole number between `min` and `max`. Grows with the number of digits. */
export function NumberInput({
  initialValue = null,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  onChange,
  onClick,
  className,
  testId,
  invalid = false,
  'aria-label': label,
}: NumberInputProps) {
  const [previousInitialValue, setPreviousInitialValue] = useState(initialValue);
  const [value, setValue] = useState(initialValue);
  if (previousInitialValue !== initialValue) {
    setPreviousInitialValue(initialValue);
    setValue(initialValue);
  }

  const handleChange = ({ target }: ChangeEvent<HTMLInputElement>) => {
    if (target.value === '') {
      setValue(null);
      onChange?.(null);
      return;
    }
    const typed = Number.parseInt(target.value, 10);
    // State stays as it is, so the controlled input drops the text that can't be parsed.
    if (Number.isNaN(typed)) return;
    // Clamps on each keystroke, not on blur: with a `min` of 1, typing 0 shows 1 at once.
    const next = Math.max(min, Math.min(max, typed));
    setValue(next);
    if (next !== value) onChange?.(next);
  };

  const text = value === null ? '' : String(value);
  return (
    <input
      type="text"
      inputMode={min >= 0 ? 'numeric' : undefined}
      className={clsx(styles.input, invalid && styles.invalid, className)}
      style={{ width: PADDING + DIGIT_WIDTH * Math.max(text.length, 1) }}
      aria-label={label}
      aria-invalid={invalid}
      value={text}
      onChange={handleChange}
      onClick={onClick}
      {...testIdProp(testId)}
    />
  );
}

/*
 * Shows options as buttons and holds no state: a click only reports the option to `onChange`, and
 * the pressed button changes once the parent passes a new `value`.
 */
import styles from './Choice.module.css';

interface Props<T extends string> {
  label: string;
  /**
   * Must be unique, because each option is also its button's key.
   */
  options: readonly T[];
  value: T;
  onChange: (option: T) => void;
}

export function Choice<T extends string>({ label, options, value, onChange }: Props<T>) {
  return (
    <fieldset className={styles.choice}>
      <legend className={styles.legend}>{label}</legend>
      {options.map((option) => (
        <button
          key={option}
          type="button"
          className={styles.option}
          aria-pressed={option === value}
          onClick={() => onChange(option)}
        >
          {option}
        </button>
      ))}
    </fieldset>
  );
}

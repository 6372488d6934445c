import { useRef } from 'react';
import { REMINDER_TEST_IDS } from '../../helpers/testIds/form';
import { FixedSelect, type FixedSelectProps } from '../controls/FixedSelect';
import styles from './Reminder.module.css';

/** Room for six options and the list's padding, in px. */
const SELECT_MENU_MAX_HEIGHT = 170;

export type SelectSettings = Pick<
  FixedSelectProps,
  'useNativeSelect' | 'handleScrollChange' | 'containerRef' | 'isStaticRender'
>;

interface ReminderDropdownProps extends SelectSettings, Pick<FixedSelectProps, 'options' | 'aria-label'> {
  value: string;
  onChange: (value: string) => void;
  onClick?: () => void;
  /** Shown before the select. */
  text?: string;
}

/** The select for a reminder's channel or time. */
export function ReminderDropdown({ value, text, onChange, ...selectProps }: ReminderDropdownProps) {
  const nativeSelect = useRef<HTMLSelectElement>(null);
  const handleChange = (next: unknown) => {
    // Resets a native select, which would otherwise keep showing an option that only opens a popup.
    if (nativeSelect.current) nativeSelect.current.value = value;
    onChange(String(next));
  };
  return (
    <div className={styles.dropdown}>
      {text && <span className={styles.text}>{text}&nbsp;</span>}
      <FixedSelect
        {...selectProps}
        containerTestId={`${REMINDER_TEST_IDS.select}-${value}`}
        value={value}
        onChange={handleChange}
        nativeSelectOptionRef={nativeSelect}
        menuForceTop
        menuMaxHeight={SELECT_MENU_MAX_HEIGHT}
      />
    </div>
  );
}

import { useRef } from 'react';
import { REMINDER_TEST_IDS } from '../../helpers/testIds/form';
import { FixedSelect, type FixedSelectProps } from '../controls/FixedSelect';
import styles from './Reminder.module.css';

/** Five options and the list's padding, in px. */
const SELECT_MENU_MAX_HEIGHT = 170;

export type SelectSettings = Pick<
  FixedSelectProps,
  'useNativeSelect' | 'handleScrollChange' | 'containerRef' | 'isStaticRender'
>;

interface ReminderDropdownProps extends SelectSettings, Pick<FixedSelectProps, 'options' | 'aria-label'> {
  value: string;
  onChange: (value: string) => void;
  onClick?: () => void;
  /** Stands before the select. */
  text?: string;
}

/** One half of a reminder: its channel or its time. */
export function ReminderDropdown({ value, text, onChange, ...selectProps }: ReminderDropdownProps) {
  const nativeSelect = useRef<HTMLSelectElement>(null);
  const handleChange = (next: unknown) => {
    // A phone's select keeps the pick, yet some only open a popup.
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

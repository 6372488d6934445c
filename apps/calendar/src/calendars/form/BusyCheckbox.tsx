/*
 * Shows a labelled switch with a description below it, and keeps no state: the parent must pass
 * the new `value` back.
 */
import { Switch, Text } from '@quillon/korble';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import styles from './BusyCheckbox.module.css';

interface BusyCheckboxProps {
  label: string;
  description: string;
  value: boolean;
  onChange: (value: boolean) => void;
}

/**
 * The test id ends in `:true` or `:false`, so it changes with the switch.
 */
export const BusyCheckbox = ({ label, description, value, onChange }: BusyCheckboxProps) => (
  <div>
    <div className={styles.row}>
      <Text mode="h5" text={label} />
      <Switch
        compact
        title={label}
        checked={value}
        onChange={onChange}
        testId={`${CALENDAR_FORM_TEST_IDS.FREEBUSY}:${value}`}
      />
    </div>
    <Text mode="control" secondary text={description} />
  </div>
);

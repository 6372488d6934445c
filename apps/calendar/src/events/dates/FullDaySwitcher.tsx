/*
 * Renders the labelled full-day switch as a controlled field: it shows `checked` and reports
 * changes through `onChange`, leaving the state to the parent. The label's test id ends in the
 * current value, so it changes with each toggle.
 */
import { Switch } from '@quillon/korble';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './NativeDate.module.css';

interface FullDaySwitcherProps {
  checked: boolean;
  isEditable: boolean;
  onChange?: (checked: boolean) => void;
}

export const FullDaySwitcher = ({ checked, isEditable, onChange }: FullDaySwitcherProps) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the switch holds a checkbox
  <label className={styles.switcher} {...testIdProp(`${FORM_TEST_IDS.FULL_DAY_SWITCHER}-${checked}`)}>
    Событие на весь день
    <Switch compact checked={checked} disabled={!isEditable} onChange={onChange} />
  </label>
);

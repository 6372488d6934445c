/*
 * Shows the days of the month as buttons that can be switched on and off. The selection belongs to
 * the parent: a click reports the day and then passes on a new list.
 */
import { xor } from 'es-toolkit';
import { RoundedButton } from '../../components/controls/RoundedButton';
import { MONTH_DAYS } from '../../helpers/recurrence/words';
import styles from './CustomRecurrencePopup.module.css';

interface MonthDaysSelectProps {
  activeMonthDays: readonly number[];
  /** Called with the selected days in ascending order. */
  onChange?: (days: number[]) => void;
  onMonthDayClick?: (day: number, active: boolean) => void;
}

export const MonthDaysSelect = ({ activeMonthDays, onChange, onMonthDayClick }: MonthDaysSelectProps) => (
  <div className={styles.monthDays} data-test-id="month-days">
    {MONTH_DAYS.map((day) => (
      <RoundedButton
        key={day}
        text={day}
        active={activeMonthDays.includes(day)}
        testId={`day-${day}`}
        onClick={() => {
          // Without a change handler, a click isn't counted either.
          if (!onChange) return;
          // `xor` adds a missing day and removes a present one: with 5 and 20 selected, clicking
          // 12 gives 5, 12, 20, and clicking 5 leaves 20.
          const chosen = xor([...activeMonthDays], [day]);
          onMonthDayClick?.(day, chosen.includes(day));
          // The comparison function is needed because the default sort compares strings and would
          // put 10 before 9.
          onChange(chosen.sort((a, b) => a - b));
        }}
      />
    ))}
  </div>
);

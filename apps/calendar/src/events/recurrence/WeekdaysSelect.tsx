/*
 * Shows the days of the week as buttons, of which several can be active. The parent holds the
 * selection: a click works out the new list, reports the clicked day and hands the list over in
 * calendar order.
 */
import { WeekDayName } from '@quillon/calendar-api';
import clsx from 'clsx';
import { xor } from 'es-toolkit';
import { RoundedButton } from '../../components/controls/RoundedButton';
import { SORTED_WEEKDAYS } from '../../helpers/recurrence/rule';
import styles from './CustomRecurrencePopup.module.css';

/**
 * The `Record` type makes the compiler demand a label for every weekday.
 */
const toDisplayWeekdayName: Readonly<Record<WeekDayName, string>> = {
  [WeekDayName.MO]: 'Пн',
  [WeekDayName.TU]: 'Вт',
  [WeekDayName.WE]: 'Ср',
  [WeekDayName.TH]: 'Чт',
  [WeekDayName.FR]: 'Пт',
  [WeekDayName.SA]: 'Сб',
  [WeekDayName.SU]: 'Вс',
};

interface WeekdaysSelectProps {
  activeWeekdays?: readonly WeekDayName[];
  className?: string;
  /** Called with the selected days, starting with Monday. */
  onChange?: (weekdays: WeekDayName[]) => void;
  /**
   * `active` is the state after the click, so true means that the day was just added.
   */
  onWeekdayClick?: (day: WeekDayName, active: boolean) => void;
}

export const WeekdaysSelect = ({
  activeWeekdays = [],
  className,
  onChange,
  onWeekdayClick,
}: WeekdaysSelectProps) => (
  <div className={clsx(styles.pills, className)} data-test-id="weekdays">
    {SORTED_WEEKDAYS.map((day) => (
      <RoundedButton
        key={day}
        shape="ellipse"
        text={toDisplayWeekdayName[day]}
        active={activeWeekdays.includes(day)}
        testId={`weekday-${day}`}
        onClick={() => {
          // A list without a change handler is read-only, and its clicks aren't reported.
          if (!onChange) return;
          const chosen = xor([...activeWeekdays], [day]);
          onWeekdayClick?.(day, chosen.includes(day));
          // Filtering the sorted week restores the order, as `xor` appends a new day at the end:
          // Wednesday plus Monday becomes Monday, Wednesday.
          onChange(SORTED_WEEKDAYS.filter((weekday) => chosen.includes(weekday)));
        }}
      />
    ))}
  </div>
);

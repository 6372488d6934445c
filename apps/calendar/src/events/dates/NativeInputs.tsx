/*
 * Renders one row of native fields: a label, a date input and, unless the event is full-day, a
 * time input. Both inputs get a machine-readable `value` for the picker and a separate `text` for
 * display. Change events go to the parent unparsed, because only the parent knows which date to
 * merge them into.
 */
import { format } from 'date-fns';
import type { ChangeEvent } from 'react';
import { formatDatePickerInput } from '../../components/controls/formatDatePickerInput';
import { formatTime } from '../../helpers/dateFormat';
import styles from './NativeDate.module.css';
import { NativeDateTimeInput } from './NativeDateTimeInput';

/**
 * Native date inputs need this format for both `value` and `min`. `format` uses local time, so the
 * day matches the one the user sees, whereas a UTC string could name a neighbouring day.
 */
export const formatInputDate = (date: Date): string => format(date, 'yyyy-MM-dd');

type ChangeHandler = (event: ChangeEvent<HTMLInputElement>) => void;

interface NativeInputsProps {
  fieldText: string;
  date: Date;
  fullDay: boolean;
  /** Shown instead of `date` if the event is full-day. */
  datePlaceholder?: Date;
  /**
   * Displayed as it is, while the time picker's value is derived from `date`.
   */
  timeText: string;
  onDateChange: ChangeHandler;
  onTimeChange: ChangeHandler;
  onDateClick?: () => void;
  onTimeClick?: () => void;
  testIdDate: string;
  testIdTime: string;
  isEditable?: boolean;
  minDateString?: string;
  minTimeString?: string;
  autoFocusDate?: boolean;
}

/** The day and the time at which an event begins or ends. */
export function NativeInputs({
  fieldText,
  date,
  fullDay,
  datePlaceholder,
  timeText,
  onDateChange,
  onTimeChange,
  onDateClick,
  onTimeClick,
  testIdDate,
  testIdTime,
  isEditable = true,
  minDateString,
  minTimeString,
  autoFocusDate,
}: NativeInputsProps) {
  // The placeholder counts only for a full-day event. A timed event, or a row without a
  // placeholder such as the start, shows `date`. The value and the text both use the result, so
  // the picker opens on the day that is displayed.
  const shownDate = (fullDay && datePlaceholder) || date;
  return (
    <div className={styles.inputs}>
      <span className={styles.label}>{fieldText}</span>
      <NativeDateTimeInput
        type="date"
        aria-label={`${fieldText}, дата`}
        value={formatInputDate(shownDate)}
        text={formatDatePickerInput(shownDate)}
        onChange={onDateChange}
        onClick={onDateClick}
        testId={testIdDate}
        disabled={!isEditable}
        min={minDateString}
        autoFocus={autoFocusDate}
      />
      {!fullDay && (
        <NativeDateTimeInput
          type="time"
          aria-label={`${fieldText}, время`}
          value={formatTime(shownDate)}
          text={timeText}
          onChange={onTimeChange}
          onClick={onTimeClick}
          testId={testIdTime}
          disabled={!isEditable}
          min={minTimeString}
        />
      )}
    </div>
  );
}

import { useState } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { getCorrectMonthDay } from '../utils/date';
import { useStyles } from './DatePicker.styles';
import { DatePickerBody } from './DatePickerBody';
import { DatePickerHead } from './DatePickerHead';
import { isSameMonth, startOfDay, startOfMonth } from './dateUtils';

export interface DatePickerProps extends BaseProps {
  /** The marked day. Its time of day is kept when another day is chosen. */
  value?: Date;
  /** The earliest date and time that can be chosen. */
  min?: Date;
  /** The latest date and time that can be chosen. */
  max?: Date;
  onChange?: (date: Date) => void;
  /** "button" keeps the picker from submitting a surrounding form. */
  buttonType?: 'submit' | 'button';
  size?: 'normal' | 'small';
}

/** Adds months to a date and keeps its hour and minute. The day is limited to the last one of the new month. */
function addMonths(page: Date, months: number): Date {
  const year = page.getFullYear();
  const month = page.getMonth() + months;
  const day = getCorrectMonthDay(page.getDate(), month, year);
  return new Date(year, month, day, page.getHours(), page.getMinutes());
}

/** A calendar page to choose a day from. It is controlled: the marked day only changes with `value`. */
export default function DatePicker(props: DatePickerProps) {
  const { value, min, max, onChange, buttonType = 'submit', size = 'normal' } = props;
  const classes = useStyles();
  const [page, setPage] = useState(() => value ?? new Date());

  // The props object only changes when the parent renders, not when `page` changes.
  const [previousProps, setPreviousProps] = useState(props);
  if (previousProps !== props) {
    setPreviousProps(props);
    if (value && !isSameMonth(value, page)) setPage(value);
  }

  const previous = addMonths(page, -1);
  const next = addMonths(page, 1);

  const isOutOfRange = (day: Date) =>
    Boolean((min && startOfDay(day) < startOfDay(min)) || (max && startOfDay(day) > startOfDay(max)));

  const choose = (day: Date) => {
    let time = day.getTime();
    if (min) time = Math.max(time, min.getTime());
    if (max) time = Math.min(time, max.getTime());
    handleEvent(onChange, new Date(time));
  };

  return (
    <div {...baseProps(props)} className={classes.datePicker}>
      <DatePickerHead
        month={page}
        buttonType={buttonType}
        size={size}
        disabledPrev={min && startOfMonth(previous) < startOfMonth(min)}
        disabledNext={max && startOfMonth(next) > startOfMonth(max)}
        onPrev={() => setPage(previous)}
        onNext={() => setPage(next)}
      />
      <DatePickerBody
        page={page}
        value={value}
        buttonType={buttonType}
        size={size}
        isOutOfRange={isOutOfRange}
        onDayClick={choose}
        onPageChange={setPage}
      />
    </div>
  );
}

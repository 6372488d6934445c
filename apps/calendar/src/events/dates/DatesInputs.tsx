/*
 * Lays out the start and end fields and the full-day checkbox, and keeps no state of its own.
 * Values, options and typed texts come in as props, and each user action goes back through an
 * optional handler, so the owner has to pass new props before a change shows. `fullDay` and
 * `showDateTo` decide which fields exist.
 */
import { Checkbox } from '@quillon/korble';
import { startOfDay } from 'date-fns';
import type { RefObject } from 'react';
import { DatePickerInput } from '../../components/controls/DatePickerInput';
import { AutoFocusField } from '../../helpers/deepLinks/enums';
import { toFullDayEnd } from '../../helpers/events/fullDay';
import type { TimeOption } from '../../helpers/events/timeOptions';
import { DATE_TEST_IDS, FORM_TEST_IDS } from '../../helpers/testIds/form';
import styles from './DatesInputs.module.css';
import { DateTimeInput } from './DateTimeInput';
import { showFullDay } from './showFullDay';

interface DatesInputsProps {
  from: Date;
  to: Date;
  fullDay: boolean;
  /**
   * Goes to the end date field only.
   */
  dateToPlaceholder?: Date;
  /**
   * Has no effect on the end date field of a full-day event, which is shown in either case.
   */
  showDateTo: boolean;
  timeFromOptions: readonly TimeOption[];
  timeToOptions: readonly TimeOption[];
  inputFrom: string;
  inputTo: string;
  isEditable?: boolean;
  isWindows?: boolean;
  /** The element to render lists and calendars into. */
  containerRef?: RefObject<HTMLElement | null>;
  handleScrollChange?: (isScrollable: boolean) => void;
  /**
   * Only `dateStart` has an effect here. With other values, no field is focused.
   */
  autoFocusField?: AutoFocusField;
  handleDateFrom?: (date: Date) => void;
  handleDateTo?: (date: Date) => void;
  /**
   * The time handlers get the `value` of a chosen option, a whole `Date`. Typed times arrive as
   * text through the input handlers below.
   */
  handleTimeFrom?: (time: Date) => void;
  handleTimeTo?: (time: Date) => void;
  /** Called on each change of the typed text. The `Blur` handlers are called when the text is complete. */
  handleInputFrom?: (text: string) => void;
  handleInputTo?: (text: string) => void;
  handleInputFromBlur?: (text: string) => void;
  handleInputToBlur?: (text: string) => void;
  onDateFromClick?: () => void;
  onDateToClick?: () => void;
  onTimeFromClick?: () => void;
  onTimeToClick?: () => void;
  onFullDayClick?: (fullDay: boolean) => void;
  /**
   * These two are passed to the time fields, not to the date pickers. The close handler has to
   * tolerate extra calls: a time field calls it after a choice, on each commit even if its list is
   * closed, and when it unmounts, as happens when full day is turned on.
   */
  onDateControlOpen?: () => void;
  onDateControlClose?: () => void;
}

/** The event's dates and times in one line, for devices with a mouse and a keyboard. */
export function DatesInputs({
  from,
  to,
  fullDay,
  dateToPlaceholder,
  showDateTo,
  timeFromOptions,
  timeToOptions,
  inputFrom,
  inputTo,
  isEditable = true,
  isWindows,
  containerRef,
  handleScrollChange,
  autoFocusField,
  onDateControlOpen,
  onDateControlClose,
  ...handlers
}: DatesInputsProps) {
  // Read during render, while React fills refs after the commit. Until a later render, the lists
  // and calendars may get no container.
  const overlayContainer = containerRef?.current;
  const dateProps = { fullDay, isEditable, handleScrollChange, overlayContainer };
  const timeProps = {
    isEditable,
    isWindows,
    overlayContainer,
    onOpen: onDateControlOpen,
    onClose: onDateControlClose,
  };
  // The earliest end date is the start of the first day, not `from` itself. With a start on the
  // 10th at 10:00, the limit is the 10th at 00:00, so an event can end on the day it begins. For a
  // full-day event, the picked end date is converted by `toFullDayEnd` before it reaches
  // `handleDateTo`, because the form stores an exclusive end: picking the 14th gives the 15th.
  return (
    <div className={styles.line}>
      <DatePickerInput
        aria-label="Начало, дата"
        {...dateProps}
        date={from}
        onChange={(date) => handlers.handleDateFrom?.(date)}
        onClick={handlers.onDateFromClick}
        testId={DATE_TEST_IDS.DATE_FROM}
        autoFocus={autoFocusField === AutoFocusField.dateStart}
      />
      {!fullDay && (
        <DateTimeInput
          aria-label="Начало, время"
          {...timeProps}
          options={timeFromOptions}
          inputValue={inputFrom}
          testId={DATE_TEST_IDS.TIME_FROM}
          onOptionChange={handlers.handleTimeFrom}
          onInputChange={handlers.handleInputFrom}
          onInputBlur={handlers.handleInputFromBlur}
          onClick={handlers.onTimeFromClick}
        />
      )}
      <span>–</span>
      {(showDateTo || fullDay) && (
        <DatePickerInput
          aria-label="Конец, дата"
          {...dateProps}
          date={to}
          datePlaceholder={dateToPlaceholder}
          minDate={startOfDay(from)}
          onChange={(date) => handlers.handleDateTo?.(fullDay ? toFullDayEnd(date) : date)}
          onClick={handlers.onDateToClick}
          testId={DATE_TEST_IDS.DATE_TO}
        />
      )}
      {!fullDay && (
        <DateTimeInput
          aria-label="Конец, время"
          {...timeProps}
          options={timeToOptions}
          inputValue={inputTo}
          testId={DATE_TEST_IDS.TIME_TO}
          onOptionChange={handlers.handleTimeTo}
          onInputChange={handlers.handleInputTo}
          onInputBlur={handlers.handleInputToBlur}
          onClick={handlers.onTimeToClick}
        />
      )}
      {showFullDay(isEditable, showDateTo, fullDay) && (
        <Checkbox
          label="Весь день"
          testId={FORM_TEST_IDS.FULL_DAY_CHECKBOX}
          checked={fullDay}
          disabled={!isEditable}
          onChange={handlers.onFullDayClick}
        />
      )}
    </div>
  );
}

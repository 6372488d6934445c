/*
 * Lays out the start and the end of an event as two rows of native inputs, followed by the
 * full-day switch. A change event passes through `createChangeHandler`, which merges the picked
 * value into the current date and reports a complete `Date` to the parent. Focus and clicks in
 * both rows bubble to one wrapper that calls `onPickerOpen`. The switch sits outside that wrapper,
 * so toggling it doesn't count as opening a picker.
 */
import { isSameDay } from 'date-fns';
import type { ChangeEvent } from 'react';
import { formatTime } from '../../helpers/dateFormat';
import { AutoFocusField } from '../../helpers/deepLinks/enums';
import { toFullDayEnd } from '../../helpers/events/fullDay';
import { DATE_NATIVE_TEST_IDS } from '../../helpers/testIds/form';
import { Dates } from './Dates';
import { FullDaySwitcher } from './FullDaySwitcher';
import { formatInputDate, NativeInputs } from './NativeInputs';
import { parseInputDateValue, parseInputTimeValue } from './parseInputValues';

interface NativeDateProps {
  from: Date;
  to: Date;
  fullDay: boolean;
  /**
   * Reaches only the end row, where it replaces `to` while the event is full-day.
   */
  dateToPlaceholder?: Date;
  inputFrom: string;
  inputTo: string;
  isEditable?: boolean;
  autoFocusField?: AutoFocusField;
  /**
   * Receives the picked day combined with the time of `from`, while `handleTimeFrom` receives the
   * picked time on the day of `from`.
   */
  handleDateFrom?: (date: Date) => void;
  handleDateTo?: (date: Date) => void;
  handleTimeFrom?: (time: Date) => void;
  handleTimeTo?: (time: Date) => void;
  onDateFromClick?: () => void;
  onDateToClick?: () => void;
  onTimeFromClick?: () => void;
  onTimeToClick?: () => void;
  onFullDayClick?: (fullDay: boolean) => void;
  /** Called before a picker reports its first value, and on every tap on the field of an open picker. */
  onPickerOpen?: () => void;
}

/** Creates a change handler that reports the picked value. Ignores cleared pickers. */
const createChangeHandler =
  (parse: (date: Date, value: string) => Date, date: Date, report?: (date: Date) => void) =>
  ({ target: { value } }: ChangeEvent<HTMLInputElement>) => {
    // A cleared field has the value "". Parsed as a date, it would throw, because the month and
    // the day are missing. Parsed as a time, it would silently become 00:00.
    if (value) report?.(parse(date, value));
  };

/** The event's dates and times, entered with the device's native pickers. */
export function NativeDate({
  from,
  to,
  fullDay,
  dateToPlaceholder,
  inputFrom,
  inputTo,
  isEditable = true,
  autoFocusField,
  handleDateFrom,
  handleDateTo,
  handleTimeFrom,
  handleTimeTo,
  onDateFromClick,
  onDateToClick,
  onTimeFromClick,
  onTimeToClick,
  onFullDayClick,
  onPickerOpen,
}: NativeDateProps) {
  // The end row of a full-day event shows its last day, not the stored end, so a picked day has to
  // be converted back with `toFullDayEnd`. For a timed event, the picked day already carries the
  // time of `to`.
  const handleLastDay = (day: Date) => handleDateTo?.(fullDay ? toFullDayEnd(day) : day);
  // The start time is the minimum for the end time only if both are on the same day. For an event
  // from 23:30 to 00:30 on the next day, a minimum of 23:30 would rule out the correct end. A
  // read-only event shows the switch only if it is full-day.
  return (
    <>
      <div onFocus={onPickerOpen} onClick={onPickerOpen}>
        <Dates iconIndentType="large">
          <NativeInputs
            fieldText="Начало"
            date={from}
            fullDay={fullDay}
            timeText={inputFrom}
            isEditable={isEditable}
            onDateChange={createChangeHandler(parseInputDateValue, from, handleDateFrom)}
            onTimeChange={createChangeHandler(parseInputTimeValue, from, handleTimeFrom)}
            onDateClick={onDateFromClick}
            onTimeClick={onTimeFromClick}
            testIdDate={DATE_NATIVE_TEST_IDS.DATE_FROM}
            testIdTime={DATE_NATIVE_TEST_IDS.TIME_FROM}
            autoFocusDate={autoFocusField === AutoFocusField.dateStart}
          />
        </Dates>
        <Dates withIcon={false} iconIndentType="large">
          <NativeInputs
            fieldText="Конец"
            date={to}
            fullDay={fullDay}
            datePlaceholder={dateToPlaceholder}
            timeText={inputTo}
            isEditable={isEditable}
            onDateChange={createChangeHandler(parseInputDateValue, to, handleLastDay)}
            onTimeChange={createChangeHandler(parseInputTimeValue, to, handleTimeTo)}
            onDateClick={onDateToClick}
            onTimeClick={onTimeToClick}
            testIdDate={DATE_NATIVE_TEST_IDS.DATE_TO}
            testIdTime={DATE_NATIVE_TEST_IDS.TIME_TO}
            minDateString={formatInputDate(from)}
            minTimeString={isSameDay(from, to) ? formatTime(from) : undefined}
          />
        </Dates>
      </div>
      {(isEditable || fullDay) && (
        <FullDaySwitcher checked={fullDay} isEditable={isEditable} onChange={onFullDayClick} />
      )}
    </>
  );
}

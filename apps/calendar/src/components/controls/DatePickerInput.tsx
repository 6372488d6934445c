import { DatePicker, Dropdown } from '@quillon/korble';
import { type KeyboardEvent, useRef, useState } from 'react';
import { DATE_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './DatePickerInput.module.css';
import { formatDatePickerInput } from './formatDatePickerInput';
import { Input } from './Input';
import { type HandleScrollChange, useHandleScrollChange } from './useHandleScrollChange';
import { useOpenOnFocus } from './useOpenOnFocus';
import { useOutsideClick } from './useOutsideClick';

/** Spaces and dots are narrower than other characters, so the field needs one character less. */
const INPUT_SHIFT = 1;

const noop = () => {};

interface DatePickerInputProps {
  'aria-label': string;
  date: Date;
  /** Shown instead of `date` if `fullDay` is set. */
  datePlaceholder?: Date;
  fullDay?: boolean;
  minDate?: Date;
  onChange?: (date: Date, fullDay: boolean) => void;
  onClick?: () => void;
  handleScrollChange?: HandleScrollChange;
  testId?: string;
  /** The element that the calendar is rendered into. */
  overlayContainer?: Element | null;
  /** If false, the calendar doesn't open. */
  isEditable?: boolean;
  autoFocus?: boolean;
}

/** A date field that opens a calendar below it. */
export function DatePickerInput({
  date,
  datePlaceholder,
  fullDay = false,
  minDate,
  onChange,
  onClick,
  handleScrollChange,
  testId,
  overlayContainer,
  isEditable,
  autoFocus,
  'aria-label': label,
}: DatePickerInputProps) {
  const [isOpen, setIsOpen] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const [, onClose, onClickScroll] = useHandleScrollChange(handleScrollChange);
  const [fieldRef, calendarRef] = useOutsideClick(() => setIsOpen(false), isOpen);
  const text = formatDatePickerInput((fullDay && datePlaceholder) || date);

  const open = () => {
    if (isOpen || isEditable === false) return;
    onClickScroll();
    onClick?.();
    setIsOpen(true);
  };
  const focusHandlers = useOpenOnFocus(open, onClose);
  const handleDateChange = (day: Date) => {
    // Focuses the field before closing the calendar, because the field opens the calendar on focus.
    input.current?.focus();
    setIsOpen(false);
    onChange?.(day, fullDay);
  };
  const closeOnEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen) return;
    // Keeps Escape from closing a popup around the field, too.
    event.stopPropagation();
    setIsOpen(false);
    onClose();
  };

  return (
    <div ref={fieldRef} onKeyDown={closeOnEscape}>
      <Dropdown
        open={isOpen}
        pureOverlay
        overlayContainer={overlayContainer}
        placement="bottomLeft"
        overlay={
          <div ref={calendarRef} className={styles.calendar} {...testIdProp(DATE_TEST_IDS.DATE_PICKER)}>
            <DatePicker min={minDate} value={date} buttonType="button" onChange={handleDateChange} />
          </div>
        }
      >
        <Input
          type="text"
          className={styles.field}
          aria-label={label}
          readOnly={!isEditable}
          value={text}
          size={text.length - INPUT_SHIFT}
          dangerouslyApplyFocusStyle={isOpen}
          testId={testId}
          inputRef={input}
          autoFocus={autoFocus}
          // The date can only be changed in the calendar.
          onChange={noop}
          {...focusHandlers}
          // Reopens the calendar after Escape, when the field still has the focus.
          onClick={open}
        />
      </Dropdown>
    </div>
  );
}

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

/** Blanks and dots are narrower than other characters: the field needs one less. */
const INPUT_SHIFT = 1;

const ignore = () => {};

interface DatePickerInputProps {
  'aria-label': string;
  date: Date;
  /** Shown in place of the date of a full-day event. */
  datePlaceholder?: Date;
  fullDay?: boolean;
  /** The earliest day to choose. */
  minDate?: Date;
  onChange?: (date: Date, fullDay: boolean) => void;
  onClick?: () => void;
  handleScrollChange?: HandleScrollChange;
  testId?: string;
  /** The calendar is drawn in it. */
  overlayContainer?: Element | null;
  /** False: the date is only shown. */
  isEditable?: boolean;
  autoFocus?: boolean;
}

/** A day, chosen from a calendar that opens below. */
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
  const choose = (day: Date) => {
    // Before the calendar closes: the field opens it whenever it gets the focus.
    input.current?.focus();
    setIsOpen(false);
    onChange?.(day, fullDay);
  };
  const closeOnEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen) return;
    // A popup around the field stays open.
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
            <DatePicker min={minDate} value={date} buttonType="button" onChange={choose} />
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
          // Days come from the calendar alone.
          onChange={ignore}
          {...focusHandlers}
          // After Escape the field still has the focus.
          onClick={open}
        />
      </Dropdown>
    </div>
  );
}
